import type { PyxoResponse } from './PyxoRequest';

/** A request on its way. */
export interface Question {
  /** The same for requests that ask for the same. */
  readonly key: string;
  sentAt: number;
  /** The answer to a request that was sent later. */
  later?: PyxoResponse | undefined;
}

/** Answers come in another order than their requests were sent. An earlier one must not replace a later one. */
export class AnswerOrder {
  private readonly underway = new Set<Question>();
  private count = 0;

  begin(key: string): Question {
    const question = { key, sentAt: 0 };
    this.underway.add(question);
    return question;
  }

  /** Called with each try: a late one knows more than what has overtaken the first. */
  noteTry(question: Question): void {
    question.sentAt = ++this.count;
    question.later = undefined;
  }

  /** Answers what counts in the place of this question's own answer or failure, if anything does. */
  end(question: Question, answer: PyxoResponse | undefined): PyxoResponse | undefined {
    const { key, later, sentAt } = question;
    this.underway.delete(question);
    if (later || !answer) return later;
    for (const other of this.underway) {
      if (other.key === key && other.sentAt < sentAt) other.later = answer;
    }
    return undefined;
  }
}
