/*
 * Lays out the gallery: links to the groups, the page of the current group, and above both the
 * hosts for dialogs and notices. A link changes the address rather than any state here, so `group`
 * and `Page` come from the caller and have to belong together.
 */
import type { ComponentType } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { BehindDialogs, DialogHost } from '@/ui/dialog/stack/DialogHost';
import { InlineNotificationContainer } from '@/ui/notices/InlineNotificationContainer';
import { Fonts, MainColors, NeutralColors, semantic, spacing } from '@/ui/theme/tokens';

interface GalleryProps {
  groups: readonly string[];
  group: string;
  Page: GalleryPage;
}

/** A page with a list of its own brings its scrolling along. */
export type GalleryPage = ComponentType & { isList?: boolean };

/**
 * Works on a copy of the current address and replaces just `gallery`, so other parameters stay:
 * from `?gallery=fields&open=header`, the link to `dialogs` is `?gallery=dialogs&open=header`.
 */
const linkTo = (group: string) => {
  const address = new URL(location.href);
  address.searchParams.set('gallery', group);
  return address.href;
};

/** The workbench of the shared controls: the groups as links, below them one group's page. */
export function Gallery({ groups, group, Page }: GalleryProps) {
  // `href` is spread in as an object because React Native's types for `Text` do not know it.
  const links = groups.map(name => (
    <Text key={name} {...{ href: linkTo(name) }} style={[styles.group, name === group && styles.chosen]}>
      {name}
    </Text>
  ));
  // A list inside a vertical `ScrollView` would lose its bounded height and with it the
  // virtualizing, so such a page gets a plain view.
  return (
    <>
      <BehindDialogs>
        {Page.isList ? (
          <View style={[styles.screen, styles.content]}>
            {/* On one line: the list has what is left of the screen. */}
            <ScrollView horizontal style={styles.line} contentContainerStyle={styles.links}>
              {links}
            </ScrollView>
            <Page />
          </View>
        ) : (
          <ScrollView style={styles.screen} contentContainerStyle={styles.content}>
            <View style={[styles.links, styles.wrapping]}>{links}</View>
            <Page />
          </ScrollView>
        )}
      </BehindDialogs>
      <DialogHost />
      <InlineNotificationContainer />
    </>
  );
}

/**
 * `line` must not grow, or the row of links would share the free height with the list.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: MainColors.screenBackground },
  content: { padding: spacing.listSide },
  line: { flexGrow: 0, flexShrink: 0 },
  links: { flexDirection: 'row', gap: spacing.cellSide, paddingVertical: spacing.cellSide },
  wrapping: { flexWrap: 'wrap' },
  group: { ...Fonts.smallCta, color: semantic.actOnPaper },
  chosen: { fontFamily: Fonts.smallCtaBold.fontFamily, color: NeutralColors.quillInk },
});
