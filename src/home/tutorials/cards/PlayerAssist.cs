using System.Collections;

namespace LorvaneGame.FTUE;

/// <summary>Gives hints, one after another, to a player who is idle or tries what doesn't fit.</summary>
public sealed class PlayerAssist(ICardHighlighter cardHighlighter) : IPlayerAssist
{
    private bool assistingPlayer;
    private float assistTimer;

    public bool IsAssistingPlayer() => assistingPlayer;

    public void SetAssistingPlayer(bool assist) => assistingPlayer = assist;

    public void SetAssistTimer(float timer) => assistTimer = timer;

    public float GetAssistTimer() => assistTimer;

    /// <param name="invalidMovesBeforeAssist">0 for hints that only wait.</param>
    public void ShowPlayerAssist(int numMovesToAssist, int invalidMovesBeforeAssist, float timeElapsedBeforeAssist, bool magicEye)
    {
        if (!assistingPlayer)
            UpdateMgr.Inst.StartSequence(GiveHints(numMovesToAssist, invalidMovesBeforeAssist, timeElapsedBeforeAssist, magicEye));
    }

    private static TutorialArrowType ChooseHint(Lorvane game, bool magicEye)
    {
        if (game.AnyMovesLeft())
            return magicEye ? TutorialArrowType.PlayablePFCardsNoArrow : TutorialArrowType.PlayablePFCards;
        if (game.MustClearCardCount() > 0 && game.StockCards().AreNotEmpty())
            return TutorialArrowType.StockCards;
        return game.HasWildCards() ? TutorialArrowType.WildCard : TutorialArrowType.PlayablePFCards;
    }

    private IEnumerator GiveHints(int hintsLeft, int invalidMoves, float patience, bool magicEye)
    {
        var game = Lorvane.Inst!;
        assistingPlayer = true;
        while (hintsLeft > 0 && assistingPlayer)
        {
            assistTimer = 0;
            while (assistingPlayer && assistTimer < patience && (invalidMoves < 1 || game.GetInvalidMovesCount() < invalidMoves))
            {
                yield return null;
                assistTimer += Clock.Delta;
            }
            if (invalidMoves >= 1)
                invalidMoves += game.GetInvalidMovesCount();
            if (!assistingPlayer)
                yield break;
            var hint = cardHighlighter.ShowCardHighlighter(ChooseHint(game, magicEye));
            hintsLeft--;
            do
                yield return null;
            while (!hint.IsDone && assistingPlayer && hintsLeft > 0);
        }
        assistingPlayer = false;
    }
}
