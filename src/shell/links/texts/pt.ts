export default {
  link_missing_title: 'Esta mesa ainda não está posta',
  link_missing_message: 'Seu link leva a uma parte do jogo que o Otto ainda está construindo. Volte em breve!',
  create_sorry_title: 'Desculpe',
  create_error_yourself: 'Você não pode jogar contra si mesmo: saberia sempre quais são as letras.',
};
