using System.Collections;
using static PowerUp;

/// <summary>What the boosters do once they are used.</summary>
public partial class Lorvane
{
    /// <summary>A booster acts at once on what lies open; hazards that turn up later meet it then.</summary>
    public IEnumerator DoBoosterCheck(PowerUp slot)
    {
        var type = slot.type;
        yield return WaitForCardInMotion();
        // Bought while the last cards fell, it stays paid for and waits for the next game.
        if (!isInGame || IsGameEnding)
            yield break;
        Card[] playable = [.. coreGame.PlayfieldCards().GetPlayableCards()];
        hazardFlyingService.CheckIfBoosterWillClearMultipleCards(type, playable);
        var hazards = HazardCures.HazardsOf(type);
        foreach (var card in playable)
            if (hazards.Contains(card.cardType))
                UpdateMgr.Inst.StartSequence(ClearWith(type, card, true));
        switch (type)
        {
            case PowerUpType.MoreTime:
                GiveMoreTimeAndStartLevelTimer();
                break;
            case PowerUpType.SunShine:
                WithoutInput("BoosterCheck:StreakDoubler", () =>
                {
                    UseUpPurchase(PowerUpType.SunShine);
                    ShowBanner(Text.Inst.TranslateIfContains("streak_doubler_event"), icon: PowerUpType.SunShine);
                });
                break;
            case PowerUpType.MagicEye:
                WithoutInput("BoosterCheck:MagicEye", () => UpdateMgr.Inst.StartSequence(DoMagicEye(true), SequenceType.RealTime));
                break;
        }
        Services.Of<ILastGameHazardDataService>().BoosterActivated(type);
    }

    public IEnumerator DoMagicEye(bool showHugeWin)
    {
        UseUpPurchase(PowerUpType.MagicEye);
        if (showHugeWin)
            ShowBanner(Text.Inst.TranslateIfContains("magic_eye_event"), icon: PowerUpType.MagicEye);
        PausePlayableCardTimers();
        yield return new RunAfterCurrentCoroutine(_ => ResumePlayableCardTimers());
        yield return 0.5f;
        ShowAllMoves();
    }

    public void ResumeMagicEyeIfActive()
    {
        if (IsPowerUpActive(PowerUpType.MagicEye))
            ShowAllMoves();
    }

    public IEnumerator DoDynamiteDefuser(Card card, bool fromBooster) => ClearWith(PowerUpType.DynamiteDiffuser, card, fromBooster);

    public IEnumerator DoTouristMap(Card card, bool fromBooster) => ClearWith(PowerUpType.TouristMap, card, fromBooster);

    public IEnumerator DoHook(Card card, bool fromBooster) => ClearWith(PowerUpType.Hook, card, fromBooster);

    public IEnumerator DoWaveBreaker(Card card, bool fromBooster) => ClearWith(PowerUpType.WaveBreaker, card, fromBooster);

    public IEnumerator DoASongOfIceAndFire(Card card, bool fromBooster) => ClearWith(PowerUpType.ASongOfIceAndFire, card, fromBooster);

    /// <summary>Tells the flying cards which others may vanish in one go.</summary>
    public void CheckIfActiveBoostersWillClearMultipleCards(IReadOnlyList<Card> cards)
    {
        foreach (var (booster, _) in HazardCures.All)
            if (IsPowerUpActive(booster))
                hazardFlyingService.CheckIfBoosterWillClearMultipleCards(booster, cards);
    }

    private IEnumerator ClearWith(PowerUpType booster, Card card, bool fromBooster)
    {
        GetClearHazardLogicManager().ClearHazard(booster, card, fromBooster);
        yield break;
    }

    private void ShowAllMoves() => PlayerAssist().ShowPlayerAssist(int.MaxValue, 0, 0.5f, true);

    private void WithoutInput(string source, Action action)
    {
        CheckInputOff(source);
        try
        {
            action();
        }
        finally
        {
            CheckInputOn(source);
        }
    }
}
