/*
 * Keeps, for the current level, the slots whose booster answers a hazard and a bit mask of the
 * booster types that should pulse. InitializeHazardBoostersForPulsing fills the list, gives each
 * listed slot its view and starts WatchHazards. CheckAndActivateBoosterPulsing may come earlier:
 * it sets the bit at once, and Mark waits for the slots before it flags the view. WatchHazards
 * stops types whose hazard no longer lies open and, when it ends with the game, resets the mask
 * and the initialized flag, since the single instance is kept for the next level.
 */
using System.Collections;
using static BoosterPulseAnimationView;
using static PowerUp;

/// <summary>Knows which boosters of the level answer a hazard that lies open.</summary>
public class HazardBoosterPulseActivation
{
    private const float CheckSeconds = 0.1f;

    private static HazardBoosterPulseActivation? inst;

    private List<PowerUp>? currentLevelHazardBoosters;
    private PowerUpType activePulsingBoosters;

    public static HazardBoosterPulseActivation Inst => inst ??= new HazardBoosterPulseActivation();

    public List<PowerUp>? GetLevelHazardBoosters => currentLevelHazardBoosters;

    public bool ArelevelBoostersInitialized { get; private set; }

    private static bool IsOn => HazardBoosterPulseCfgDb.Inst is { BOOSTER_PULSE_ON: true };

    public static bool IsBoosterOfTypeHazard(PowerUpType type) => HazardCures.HazardsOf(type).Length > 0;

    public static Card.CardType GetHazardCardForBoosterType(PowerUpType type) =>
        HazardCures.HazardsOf(type) is [var hazard, ..] ? hazard : Card.CardType.None;

    /// <summary>
    /// Looks only at the first hazard of each pair, as GetHazardCardForBoosterType takes only the
    /// first of a type.
    /// </summary>
    public static bool IsCardOfTypeHazard(Card card) => Array.Exists(HazardCures.All, pair => pair.Hazards[0] == card.cardType);

    public static List<Card> GetOpenHazardCardsFromPlayfield() =>
        Lorvane.Inst is { } game && game.Exists() ? [.. game.PlayfieldCards().GetPlayableCards().Where(IsCardOfTypeHazard)] : [];

    /// <param name="canShowBoostersInSlot">For each slot, whether the player knows it yet.</param>
    public void InitializeHazardBoostersForPulsing(IReadOnlyList<bool> canShowBoostersInSlot)
    {
        currentLevelHazardBoosters = [];
        if (BoosterHUD.Inst is not { } hud || !hud.Exists())
            return;
        for (var i = 0; i < hud.boosterButtons.Length; i++)
        {
            var slot = hud.boosterButtons[i];
            if (!slot.Exists())
            {
                HOKU.Error("HazardBoosterPulseActivation -> InitializeHazardBoostersForPulsing PowerUp booster instance from BoosterHUD is null",
                    HOKU.Topic.SOLITAIRE_GAME);
                continue;
            }
            // Slots beyond the end of canShowBoostersInSlot count as unknown to the player and get
            // no view.
            if (!IsBoosterOfTypeHazard(slot.type) || i >= canShowBoostersInSlot.Count || !canShowBoostersInSlot[i])
                continue;
            // Slots 0, 1 and 2 become LEFT, CENTER and RIGHT; a higher index, say 4, is capped to
            // NONE, for which the view has no pulse state.
            slot.PulseAnimView = new BoosterPulseAnimationView(slot) { boosterPosition = (BoosterPosition)Math.Min(i, (int)BoosterPosition.NONE) };
            currentLevelHazardBoosters.Add(slot);
        }
        // Raised only after the list is filled, since Mark and the animation controller wait for
        // it and then read the list.
        ArelevelBoostersInitialized = true;
        UpdateMgr.Inst.StartSequence(hud.GameObject, WatchHazards());
    }

    public void CheckAndActivateBoosterPulsing(PowerUpType type, bool isHazardOpenedFromCoveredCard)
    {
        // A type already in the mask returns here, so one activation gets a single Mark and a
        // single analytics event. A type whose power-up is active in the game gets no pulse
        // either.
        if (!IsOn || Lorvane.Inst is { } game && game.Exists() && game.IsPowerUpActive(type) || IsBoosterPulseActive(type))
            return;
        activePulsingBoosters |= type;
        if (BoosterHUD.Inst is { } hud && hud.Exists())
            UpdateMgr.Inst.StartSequence(hud.GameObject, Mark(type, isHazardOpenedFromCoveredCard));
        UIAnalyticHelper.SendLegacyUIEvent("booster_pop", "pulse_activate", GetBoosterTypeString(type));
    }

    public bool IsBoosterPulseActive(PowerUpType type) => (activePulsingBoosters & type) == type;

    public void StopActiveBoosterPulse(PowerUpType type)
    {
        if (!IsOn || !IsBoosterPulseActive(type))
            return;
        activePulsingBoosters &= ~type;
        if (GetCurrentLevelBoosterOfType(type)?.PulseAnimView is { } view)
            view.ResetBoosterPulseStates();
        else
            HOKU.Error($"HazardBoosterPulseActivation -> StopActiveBoosterPulse PowerUp booster instance of current level for type is null {type}",
                HOKU.Topic.SOLITAIRE_GAME);
    }

    public PowerUp? GetCurrentLevelBoosterOfType(PowerUpType type) => currentLevelHazardBoosters?.Find(slot => slot.Exists() && slot.type == type);

    /// <summary>The hazards of a deal turn up before the slots are filled.</summary>
    private IEnumerator Mark(PowerUpType type, bool wasCovered)
    {
        while (!ArelevelBoostersInitialized)
            yield return CheckSeconds;
        // A type with no listed slot, for example one the player does not know yet, ends here
        // without a mark.
        if (GetCurrentLevelBoosterOfType(type)?.PulseAnimView is not { } view)
            yield break;
        view.newlyActiveForPulse = true;
        if (wasCovered)
            view.hazardExposedDuringGame = true;
        else
            view.hazardExposedAtStartOfLevel = true;
    }

    private IEnumerator WatchHazards()
    {
        // Registered ahead of the loop, so the reset runs when this routine ends; Mark and the
        // animation controller then wait again for the slots of the next level.
        yield return new RunAfterCurrentCoroutine(_ => (activePulsingBoosters, ArelevelBoostersInitialized) = (PowerUpType.None, false));
        while (Lorvane.Inst is { isPlayingGame: true })
        {
            if (activePulsingBoosters != PowerUpType.None)
            {
                var open = GetOpenHazardCardsFromPlayfield();
                // Stopping a pulse changes the mask and the view but not this list, so it may
                // happen inside the loop.
                foreach (var slot in currentLevelHazardBoosters!)
                    if (IsBoosterPulseActive(slot.type) && !open.Exists(card => card.cardType == GetHazardCardForBoosterType(slot.type)))
                        StopActiveBoosterPulse(slot.type);
            }
            yield return CheckSeconds;
        }
    }
}
