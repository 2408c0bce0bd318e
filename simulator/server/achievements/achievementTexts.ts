/** By key: the title, and what is to be done, "for one;for many", as `localised` takes them. "#" is the target. */
export const achievementTexts = {
  vowels: [
    'Vowel garden|Jardín de vocales|Jardin de voyelles|Vokalgarten|Giardino di vocali|Jardim de vogais',
    'Play a word with four vowels;Play # words with four vowels|Juega una palabra con cuatro vocales;Juega # palabras con cuatro vocales|Joue un mot à quatre voyelles;Joue # mots à quatre voyelles|Lege ein Wort mit vier Vokalen;Lege # Wörter mit vier Vokalen|Gioca una parola con quattro vocali;Gioca # parole con quattro vocali|Jogue uma palavra com quatro vogais;Jogue # palavras com quatro vogais',
  ],
  long: [
    'Long story|Historia larga|Longue histoire|Lange Geschichte|Storia lunga|Longa história',
    'Play # word of seven letters;Play # words of seven letters|Juega # palabra de siete letras;Juega # palabras de siete letras|Joue # mot de sept lettres;Joue # mots de sept lettres|Lege # Wort mit sieben Buchstaben;Lege # Wörter mit sieben Buchstaben|Gioca # parola di sette lettere;Gioca # parole di sette lettere|Jogue # palavra de sete letras;Jogue # palavras de sete letras',
  ],
  bookworm: [
    'Bookworm|Ratón de biblioteca|Rat de bibliothèque|Leseratte|Topo di biblioteca|Rato de biblioteca',
    'Play # word;Play # words|Juega # palabra;Juega # palabras|Joue # mot;Joue # mots|Lege # Wort;Lege # Wörter|Gioca # parola;Gioca # parole|Jogue # palavra;Jogue # palavras',
  ],
  points: [
    'Big numbers|Grandes cifras|Grands nombres|Große Zahlen|Grandi numeri|Grandes números',
    'Score # point;Score # points|Consigue # punto;Consigue # puntos|Marque # point;Marque # points|Hol # Punkt;Hol # Punkte|Fai # punto;Fai # punti|Faça # ponto;Faça # pontos',
  ],
  rare: [
    'Rare finds|Piezas raras|Perles rares|Seltene Funde|Pezzi rari|Peças raras',
    'Play J, Q, X or Z once;Play J, Q, X or Z # times|Juega J, Q, X o Z una vez;Juega J, Q, X o Z # veces|Joue J, Q, X ou Z une fois;Joue J, Q, X ou Z # fois|Lege einmal J, Q, X oder Z;Lege #\u00a0Mal J, Q, X oder Z|Gioca J, Q, X o Z una volta;Gioca J, Q, X o Z # volte|Jogue J, Q, X ou Z uma vez;Jogue J, Q, X ou Z # vezes',
  ],
  bingo: [
    'All seven|Las siete|Les sept|Alle sieben|Tutte e sette|Todas as sete',
    'Play all your tiles at once;Play all your tiles at once # times|Juega todas tus fichas a la vez;Juega todas tus fichas a la vez # veces|Joue toutes tes lettres d’un coup;Joue toutes tes lettres d’un coup # fois|Lege alle Steine auf einmal;Lege #\u00a0Mal alle Steine auf einmal|Gioca tutte le tessere insieme;Gioca tutte le tessere insieme # volte|Jogue todas as peças de uma vez;Jogue todas as peças de uma vez # vezes',
  ],
  owl: [
    'Night owl|Ave nocturna|Oiseau de nuit|Nachteule|Nottambulo|Coruja',
    'Win # game after ten o’clock;Win # games after ten o’clock|Gana # partida después de las diez;Gana # partidas después de las diez|Gagne # partie après 22 heures;Gagne # parties après 22 heures|Gewinne # Spiel nach 22 Uhr;Gewinne # Spiele nach 22 Uhr|Vinci # partita dopo le dieci;Vinci # partite dopo le dieci|Vença # partida depois das dez;Vença # partidas depois das dez',
  ],
  streak: [
    'On fire|En racha|En feu|In Fahrt|Inarrestabile|Em chamas',
    'Win # game in a row;Win # games in a row|Gana # partida seguida;Gana # partidas seguidas|Gagne # partie de suite;Gagne # parties de suite|Gewinne # Spiel am Stück;Gewinne # Spiele am Stück|Vinci # partita di fila;Vinci # partite di fila|Vença # partida seguida;Vença # partidas seguidas',
  ],
  wins: [
    'Trophy shelf|Vitrina de trofeos|Vitrine à trophées|Pokalregal|Bacheca dei trofei|Estante de troféus',
    'Win # game;Win # games|Gana # partida;Gana # partidas|Gagne # partie;Gagne # parties|Gewinne # Spiel;Gewinne # Spiele|Vinci # partita;Vinci # partite|Vença # partida;Vença # partidas',
  ],
  marathon: [
    'Marathon|Maratón|Marathon|Marathon|Maratona|Maratona',
    'Finish # game;Finish # games|Termina # partida;Termina # partidas|Termine # partie;Termine # parties|Beende # Spiel;Beende # Spiele|Finisci # partita;Finisci # partite|Termine # partida;Termine # partidas',
  ],
  comeback: [
    'Plot twist|Giro de guion|Coup de théâtre|Wendung|Colpo di scena|Reviravolta',
    'Win from 50 points behind;Win # times from 50 points behind|Gana tras ir 50 puntos por detrás;Gana # veces tras ir 50 puntos por detrás|Gagne avec 50 points de retard;Gagne # fois avec 50 points de retard|Gewinne nach 50 Punkten Rückstand;Gewinne #\u00a0Mal nach 50 Punkten Rückstand|Vinci da 50 punti di svantaggio;Vinci # volte da 50 punti di svantaggio|Vença depois de estar 50 pontos atrás;Vença # vezes depois de estar 50 pontos atrás',
  ],
  bird: [
    'Early bird|Madrugador|Lève-tôt|Früher Vogel|Mattiniero|Madrugador',
    'Win # game before eight;Win # games before eight|Gana # partida antes de las ocho;Gana # partidas antes de las ocho|Gagne # partie avant 8 heures;Gagne # parties avant 8 heures|Gewinne # Spiel vor 8 Uhr;Gewinne # Spiele vor 8 Uhr|Vinci # partita prima delle otto;Vinci # partite prima delle otto|Vença # partida antes das oito;Vença # partidas antes das oito',
  ],
  towers: [
    'Tower guard|Guardián de la torre|Garde de la tour|Turmwache|Guardia della torre|Guarda da torre',
    'Beat the bot on # step in a row;Beat the bot on # steps in a row|Vence al bot en # escalón seguido;Vence al bot en # escalones seguidos|Bats le bot sur # marche d’affilée;Bats le bot sur # marches d’affilée|Schlag den Bot auf # Stufe am Stück;Schlag den Bot auf # Stufen am Stück|Batti il bot su # gradino di fila;Batti il bot su # gradini di fila|Vença o bot em # degrau seguido;Vença o bot em # degraus seguidos',
  ],
  summit: [
    'Summit|La cima|Le sommet|Gipfelstürmer|In vetta|No topo',
    'Climb # ladder to the top;Climb # ladders to the top|Sube # escalera hasta arriba;Sube # escaleras hasta arriba|Monte # échelle jusqu’en haut;Monte # échelles jusqu’en haut|Steig # Leiter ganz hinauf;Steig # Leitern ganz hinauf|Sali # scala fino in cima;Sali # scale fino in cima|Suba # escada até o topo;Suba # escadas até o topo',
  ],
  daily: [
    'Daily bread|Pan de cada día|Pain quotidien|Tägliches Brot|Pane quotidiano|Pão de cada dia',
    'Finish # daily puzzle;Finish # daily puzzles|Completa # reto diario;Completa # retos diarios|Réussis # défi du jour;Réussis # défis du jour|Schaff # Tagesrätsel;Schaff # Tagesrätsel|Completa # sfida del giorno;Completa # sfide del giorno|Complete # desafio do dia;Complete # desafios do dia',
  ],
  quick: [
    'Quick wit|Mente rápida|Esprit vif|Schnelldenker|Mente pronta|Raciocínio rápido',
    'Win # lightning duel;Win # lightning duels|Gana # duelo relámpago;Gana # duelos relámpago|Gagne # duel éclair;Gagne # duels éclair|Gewinne # Blitzduell;Gewinne # Blitzduelle|Vinci # duello lampo;Vinci # duelli lampo|Vença # duelo relâmpago;Vença # duelos relâmpago',
  ],
  goals: [
    'On target|En el blanco|Dans le mille|Volltreffer|Nel segno|Na mosca',
    'Reach # goal;Reach # goals|Alcanza # objetivo;Alcanza # objetivos|Atteins # objectif;Atteins # objectifs|Erreiche # Ziel;Erreiche # Ziele|Raggiungi # obiettivo;Raggiungi # obiettivi|Alcance # meta;Alcance # metas',
  ],
  journey: ['', ''],
  letters: [
    'Pen pals|Amigos por carta|Correspondants|Brieffreunde|Amici di penna|Amigos por carta',
    'Chat with # friend;Chat with # friends|Chatea con # amigo;Chatea con # amigos|Discute avec # ami;Discute avec # amis|Chatte mit # Freund;Chatte mit # Freunden|Chatta con # amico;Chatta con # amici|Converse com # amigo;Converse com # amigos',
  ],
  rematch: [
    'Once more|Otra vez|Encore une|Noch einmal|Ancora una|Mais uma',
    'Play # rematch;Play # rematches|Juega # revancha;Juega # revanchas|Joue # revanche;Joue # revanches|Spiele # Revanche;Spiele # Revanchen|Gioca # rivincita;Gioca # rivincite|Jogue # revanche;Jogue # revanches',
  ],
  heart: [
    'Big heart|Gran corazón|Grand cœur|Großes Herz|Cuore grande|Grande coração',
    'Send # sticker;Send # stickers|Envía # sticker;Envía # stickers|Envoie # sticker;Envoie # stickers|Schick # Sticker;Schick # Sticker|Manda # sticker;Manda # sticker|Envie # figurinha;Envie # figurinhas',
  ],
  faces: [
    'New faces|Caras nuevas|Nouvelles têtes|Neue Gesichter|Facce nuove|Caras novas',
    'Play against # new opponent;Play against # new opponents|Juega contra # rival nuevo;Juega contra # rivales nuevos|Joue contre # nouvel adversaire;Joue contre # nouveaux adversaires|Spiele gegen # neuen Gegner;Spiele gegen # neue Gegner|Gioca contro # nuovo avversario;Gioca contro # nuovi avversari|Jogue contra # novo adversário;Jogue contra # novos adversários',
  ],
  post: [
    'Postcards|Postales|Cartes postales|Postkarten|Cartoline|Cartões-postais',
    'Share # word;Share # words|Comparte # palabra;Comparte # palabras|Partage # mot;Partage # mots|Teile # Wort;Teile # Wörter|Condividi # parola;Condividi # parole|Compartilhe # palavra;Compartilhe # palavras',
  ],
  team: [
    'Team player|En equipo|Esprit d’équipe|Teamgeist|Gioco di squadra|Espírito de equipe',
    'Win # match with a team;Win # matches with a team|Gana # partida en equipo;Gana # partidas en equipo|Gagne # match en équipe;Gagne # matchs en équipe|Gewinne # Teamspiel;Gewinne # Teamspiele|Vinci # sfida a squadre;Vinci # sfide a squadre|Vença # disputa em equipe;Vença # disputas em equipe',
  ],
} as const;
