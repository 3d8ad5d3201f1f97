using System.Collections;

/// <summary>A big wave washes one card after the other from the stock, until its card is cleared.</summary>
public partial class Lorvane
{
    private const float DriftEnds = 12 * MathF.PI;

    public static void Splash(Vector3 position)
    {
        if (GlobalEmitters.Inst is { } effects && effects.Exists())
            effects.EmitAt(effects.splash, position);
    }

    public IEnumerator DoBigWave(Card bigWaveCard, bool fromBooster)
    {
        GameObject? wave = null;
        yield return new RunAfterCurrentCoroutine(_ => DestroyNow(wave));
        var wasDealtOpen = dealing;
        while (dealing)
            yield return null;
        wave = SceneHelper.Duplicate(bigWavePrefab, cardsRoot);
        var player = wave.OrNull()?.GetComponentInChildren<Anim2dPlayer>(true);
        yield return UnpausedSeconds(wasDealtOpen ? BigWaveInitialDelaySecondsForTopCard : BigWaveInitialDelaySecondsForCoveredCards);

        while (!bigWaveCard.hazardCleared)
        {
            if (coreGame.StockCards().NextStockCardExists())
            {
                var card = coreGame.StockCards().NextStockCard()!;
                yield return WashOut(card, bigWaveCard, player);
                ReStaggerStockCards();
                if (ShouldShowEndGameButton())
                    UpdateMgr.Inst.StartSequence(DoShowEndGameButton(EndGameButtonDelay));
                yield return DriftAway(card);
                if (!card.faceUp)
                    yield break;
                card.SetVisible(false);
            }
            yield return UnpausedSeconds(bigWaveTimeout);
            while (buyMoreStockCardsCoro is { IsDone: false })
                yield return null;
            while (winMoreStockCardsCoro is { IsDone: false })
                yield return null;
        }
        if (fromBooster)
            Services.Of<ILastGameHazardDataService>().BoosterUsed(PowerUp.PowerUpType.WaveBreaker);
    }

    /// <summary>Lifts a stock card onto the wave.</summary>
    private IEnumerator WashOut(Card card, Card bigWaveCard, Anim2dPlayer? wave)
    {
        const string input = "DoBigWave";
        PlaySound("SFX_bigwave");
        bigWaveCard.AnimPlayer_Action("Play_invalid");
        yield return new RunAfterCurrentCoroutine(_ => CheckInputOn(input));
        CheckInputOff(input);
        HideUndoAndClearUndoCollection();
        coreGame.StockCards().RemoveCard(card);
        SortBy(card, OwnPivot(card));
        Splash(card.root.Position);
        MoveCardAsync(card, myPlayField.wastePilePosition + new Vector3(0, 0, -2.5f), 3, -0.75f, 1.5f, 0, true, false);
        card.PlayPeakToWasteAnim(0.3f, true);
        card.ShowOverlay();
        wave.OrNull()?.Action("Play_wave");
        bigWaveCard.AnimPlayer_Action("Play_waveIdle");
        yield return 0.5f;
        Splash(card.root.Position);
    }

    /// <summary>It bobs away, unless the next game takes it first.</summary>
    private IEnumerator DriftAway(Card card)
    {
        card.SetVisible(true);
        card.root.SetParent(cardsRoot);
        for (var phase = 0f; phase < DriftEnds && card.faceUp; phase += 10 * Clock.Delta)
        {
            card.root.LocalPosition += new Vector3(-3 * Clock.Delta, 0.04f * MathF.Sin(phase), 0);
            yield return null;
        }
    }
}
