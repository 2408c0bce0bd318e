export default {
  placeholder_home_greeting: 'Che bello averti al tavolo',
  placeholder_home_title: 'Qui ci saranno le tue partite',
  placeholder_home_note: 'Otto sta ancora distribuendo le tessere: l’elenco delle partite non è pronto.',
  placeholder_home_sign_out: 'Esci',
};
