/** What the server gives to players who have followed the invitation. */
export const kMigrationPackage = 'edition_migration_reward';
