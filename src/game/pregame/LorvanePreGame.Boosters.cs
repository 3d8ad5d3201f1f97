/// <summary>The three boosters that the level offers.</summary>
public partial class LorvanePreGame
{
    public void ShowInGameBoosters()
    {
        foreach (var group in pregameBoosterAnims)
        {
            group.button?.Interactable = true;
            group.powerupObj?.SetActive(true);
        }
        selectBoostersText?.SetActive(!LorvaneOnboardingConfig.IsActiveNewIntroIsland());
        // Runs before the loop because it may also show or hide the booster groups. It returns one
        // flag per slot.
        var canShow = CheckAndUpdateBoostersViewForNewOnboarding(false);
        // Slots, types and flags share one order, so index i means the same booster in all three.
        var (slots, types) = (Slots(), OfferedTypes());
        for (var i = 0; i < slots.Length; i++)
        {
            if (slots[i] is not { } slot)
                continue;
            if (!canShow[i])
            {
                slot.SetBoosterLockedState(types[i]);
                continue;
            }
            slot.SetPowerUpType(types[i], true);
            // None is ruled out first, so Lorvane is not asked about a slot that offers nothing.
            slot.SetPowerUpPurchasedShow(types[i] != PowerUp.PowerUpType.None && Lorvane.Inst!.IsPowerUpPurchased(types[i]), true);
            if (LorvaneOnboardingConfig.IntroducesBoostersByLevel)
                slot.onPowerUpCounterUpdate = fromCounter => CheckAndUpdateBoostersViewForNewOnboarding(fromCounter);
        }
        Services.Of<ILastGameHazardDataService>().BoostersOfferedAtPreGame(levelData);
    }

    public void UpdateBoosterCounters()
    {
        // An exception is logged and goes no further, so it cannot stop the caller; groups after
        // the failing one keep their old counters.
        try
        {
            // The true argument includes inactive objects, so boosters hidden at the moment are
            // updated too.
            foreach (var group in BoosterGOs())
                group?.GetComponentInChildren<PowerUp>(true)?.UpdateBoosterCounter();
        }
        catch (Exception exception)
        {
            HOKU.Error("UpdateBoosterCounters", HOKU.Topic.SOLITAIRE_GAME, exception);
        }
    }

    /// <summary>On the road of new players, boosters appear one after another. One may still be bought when the screen is closed already.</summary>
    private bool[] CheckAndUpdateBoostersViewForNewOnboarding(bool fromCounterUpdate)
    {
        // Outside this road, or without level data, each slot may show and no object is touched.
        // The level check also protects OfferedTypes, which dereferences levelData.
        if (!LorvaneOnboardingConfig.IntroducesBoostersByLevel || LorvaneOnboardingConfig.Inst is not { } onboarding || !levelData.Exists())
            return [true, true, true];
        var hasBoosters = onboarding.CanInitPregameBoostersForNewOnboarding();
        foreach (var part in BoosterGOs().Append(selectBoostersText))
            part?.SetActive(hasBoosters);
        var canShow = Array.ConvertAll(OfferedTypes(), onboarding.CanShowBoosterOfTypePreGameForNewOnboarding);
        // The text needs at least one booster that may show: flags false, false, true keep it,
        // while three times false hides it even if the groups are active.
        selectBoostersText?.SetActive(hasBoosters && canShow.Contains(true));
        var slots = Slots();
        // A counter update passes the flag on only to slots that may not show; the others keep
        // their present state. A full update sets each slot.
        for (var i = 0; i < slots.Length; i++)
            if (!fromCounterUpdate || !canShow[i])
                slots[i]?.SetBoosterShowStateForNewOnboardingFlow(canShow[i]);
        return canShow;
    }

    private GameObject?[] BoosterGOs() => [booster_one_grp, booster_two_grp, booster_three_grp];

    private PowerUp.PowerUpType[] OfferedTypes() => [levelData!.slot1PowerUp, levelData.slot2PowerUp, levelData.slot3PowerUp];
}
