/*
 * Plays the game level by level in a loop of its own. Once the save is loaded, PlayOn prepares a
 * deck, deals, waits frame by frame until the game is over, and hands over to Finish, which clears
 * the table and raises the level number after a win. The loop ends when GetCurrentPlayfieldData
 * gives no level.
 */
using System.Collections;

/// <summary>
/// Deals one level after another without map, entrance and results, for benchmarks and tests: a won level pays its left stock, a lost one is dealt
/// again.
/// </summary>
public sealed class FirstTable : Component
{
    private const float Pause = 1.5f;

    protected override void OnFirstStep()
    {
        // Loaded before the sequence starts, so it is in place when PlayOn first asks for a level.
        GamePrefs.Inst.Load(ref Lorvane.savedData);
        UpdateMgr.Inst.StartSequence(GameObject, PlayOn());
    }

    private static IEnumerator PlayOn()
    {
        var game = Lorvane.Inst!;
        while (game.GetCurrentPlayfieldData() is { } level)
        {
            // InitDeck may return null; a completed coroutine then stands in for it.
            yield return game.InitDeck() ?? CoroutineHandle.COMPLETEDCOROUTINE;
            game.isInGame = true;
            game.entryCost = level.GetEntryCost(true);
            game.SetLevelTimer(level);
            yield return game.PrepareDealThenDeal(level);
            while (!game.IsGameOver(false))
                yield return null;
            yield return Finish(game);
        }
    }

    private static IEnumerator Finish(Lorvane game)
    {
        // Read first and kept, because the steps below pay out and clear the cards.
        var isWon = game.IsGameOver(true);
        InputMgr.Inst.onTouchBegin.Unsubscribe(game.CheckInput);
        game.isPlayingGame = false;
        yield return Pause;
        if (isWon)
            yield return game.DoCalculateAndClearMyStockCardsForWonGame(false);
        game.isInGame = false;
        foreach (var card in game.GetCurrentLevelPlayFieldCards().Concat(game.GetCurrentStockCards()).Concat(game.WastePileCards().GetCards()).Cast<Card>())
            card.PlayGameEndAnim(isWon, true);
        yield return Pause;
        foreach (var card in game.cardsRoot!.GetComponentsInChildren<Card>(true))
            card.SetVisible(false);
        if (isWon)
            Lorvane.currentLevelText++;
    }
}
