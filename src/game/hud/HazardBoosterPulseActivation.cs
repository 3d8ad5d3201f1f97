/*
 * Keeps a set of flags for the booster types that pulse, and a list of the level's slots that have
 * a hazard. CheckAndActivateBoosterPulsing sets a flag at once, then marks the slot's view as new
 * when InitializeHazardBoostersForPulsing has filled the list. While the game runs, WatchHazards
 * clears the flags whose hazard no longer lies open. HazardBoosterPulseAnimController reads the
 * list, the flags and the marks to play the animations.
 */
using System.Collections;
using static Card;
using static PowerUp;

/// <summary>Knows which boosters of the level should pulse: those that are not used yet while a hazard of theirs lies open.</summary>
public class HazardBoosterPulseActivation
{
    private const float Pause = 0.1f;

    /// <summary>
    /// Read in both directions: from booster to hazard, and by value to tell whether a card is a
    /// hazard. A new pair here is enough for both.
    /// </summary>
    private static readonly Dictionary<PowerUpType, CardType> Hazards = new()
    {
        [PowerUpType.TouristMap] = CardType.HazardTrap,
        [PowerUpType.Hook] = CardType.HazardShark,
        [PowerUpType.DynamiteDiffuser] = CardType.HazardDynamite,
        [PowerUpType.WaveBreaker] = CardType.HazardBigWave,
        [PowerUpType.ASongOfIceAndFire] = CardType.HazardIce,
    };

    private List<PowerUp> currentLevelHazardBoosters = [];
    /// <summary>
    /// One bit per booster type, so several can pulse at the same time.
    /// </summary>
    private PowerUpType activePulsingBoosters;
    private bool boosterHudInitialzed;

    public static HazardBoosterPulseActivation Inst => field ??= new();

    public List<PowerUp> GetLevelHazardBoosters => currentLevelHazardBoosters;

    public bool ArelevelBoostersInitialized => boosterHudInitialzed;

    public static bool IsBoosterOfTypeHazard(PowerUpType type) => Hazards.ContainsKey(type);

    public static CardType GetHazardCardForBoosterType(PowerUpType type) => Hazards.GetValueOrDefault(type, CardType.None);

    public static bool IsCardOfTypeHazard(Card card) => Hazards.ContainsValue(card.cardType);

    public static List<Card> GetOpenHazardCardsFromPlayfield() =>
        [.. Lorvane.Inst!.PlayfieldCards().GetPlayableCards().Where(IsCardOfTypeHazard)];

    /// <summary>
    /// An empty type passes this test whatever is set, so StopActiveBoosterPulse and
    /// CalmThoseWithoutHazard check for None themselves.
    /// </summary>
    public bool IsBoosterPulseActive(PowerUpType type) => (activePulsingBoosters & type) == type;

    public PowerUp? GetCurrentLevelBoosterOfType(PowerUpType type) => currentLevelHazardBoosters.Find(slot => slot.Exists() && slot.type == type);

    public void InitializeHazardBoostersForPulsing(IReadOnlyList<bool> canShowBoostersInSlot)
    {
        // A new list instead of a cleared one, so whoever still holds the last level's list sees
        // no change in it.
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
            // The list of permissions has the same order as the buttons and must reach as far as
            // the last hazard slot.
            if (!IsBoosterOfTypeHazard(slot.type) || !canShowBoostersInSlot[i])
                continue;
            // Slots 0, 1 and 2 keep their own position; slot 3 and any later ones share position
            // 3.
            slot.pulseView = new BoosterPulseAnimationView(slot) { boosterPosition = (BoosterPulseAnimationView.BoosterPosition)Math.Min(i, 3) };
            currentLevelHazardBoosters.Add(slot);
        }
        // Lets the waiting sequences go on, so it must come after the list is full.
        boosterHudInitialzed = true;
        UpdateMgr.Inst.StartSequence(hud.GameObject, WatchHazards());
    }

    /// <summary>A hazard lies open. The level's boosters may not be set up yet.</summary>
    public void CheckAndActivateBoosterPulsing(PowerUpType type, bool isHazardOpenedFromCoveredCard)
    {
        // A booster already in use needs no hint. One that already pulses is left alone, so its
        // marks and the analytics event are not repeated.
        if (!HazardBoosterPulseCfgDb.IsOn || Lorvane.Inst is { } game && game.IsPowerUpActive(type) || IsBoosterPulseActive(type))
            return;
        activePulsingBoosters |= type;
        if (BoosterHUD.Inst is { } hud && hud.Exists())
            UpdateMgr.Inst.StartSequence(hud.GameObject, Mark());
        UIAnalyticHelper.SendLegacyUIEvent("booster_pop", "pulse_activate", GetBoosterTypeString(type), "", "");

        IEnumerator Mark()
        {
            // The flag is already set, but the view exists only after the setup, so the marks wait
            // for it.
            while (!boosterHudInitialzed)
                yield return Pause;
            // The level may not offer this booster in a slot.
            if (GetCurrentLevelBoosterOfType(type)?.pulseView is not { } view)
                yield break;
            view.newlyActiveForPulse = true;
            if (isHazardOpenedFromCoveredCard)
                view.hazardExposedDuringGame = true;
            else
                view.hazardExposedAtStartOfLevel = true;
        }
    }

    public void StopActiveBoosterPulse(PowerUpType type)
    {
        if (!HazardBoosterPulseCfgDb.IsOn || type == PowerUpType.None || !IsBoosterPulseActive(type))
            return;
        // Clears this type's bit and leaves the others pulsing.
        activePulsingBoosters &= ~type;
        if (GetCurrentLevelBoosterOfType(type)?.pulseView is { } view)
            view.ResetBoosterPulseStates();
        else
            HOKU.Error($"HazardBoosterPulseActivation -> StopActiveBoosterPulse PowerUp booster instance of current level for type is null {type}",
                HOKU.Topic.SOLITAIRE_GAME);
    }

    private IEnumerator WatchHazards()
    {
        // Handed over before the loop starts. It empties the flags and closes the gate, so that
        // the next level's sequences wait for their own setup.
        yield return new RunAfterCurrentCoroutine(_ =>
        {
            activePulsingBoosters = PowerUpType.None;
            boosterHudInitialzed = false;
        });
        while (Lorvane.Inst is { isPlayingGame: true })
        {
            // Spares the search through the playfield while nothing pulses.
            if (activePulsingBoosters != PowerUpType.None)
                CalmThoseWithoutHazard();
            yield return Pause;
        }
    }

    private void CalmThoseWithoutHazard()
    {
        // Looked up once for all slots. If WaveBreaker pulses and no open card is a HazardBigWave,
        // its pulse stops.
        var open = GetOpenHazardCardsFromPlayfield();
        foreach (var slot in currentLevelHazardBoosters)
            if (slot.Exists() && slot.type != PowerUpType.None && IsBoosterPulseActive(slot.type)
                && !open.Exists(card => card.cardType == GetHazardCardForBoosterType(slot.type)))
                StopActiveBoosterPulse(slot.type);
    }
}
