using static PowerUp;

/// <summary>Which boosters are active in this game, and how a bought one becomes active.</summary>
public partial class Lorvane
{
    /// <summary>Takes over the choice of the pre-game screen. Those of the last game end in any case.</summary>
    public void ActivatePowerUps()
    {
        myActivePowerUps = PowerUpType.None;
        if (LorvanePreGame.Inst is not { } preGame || !preGame.Exists() || Services.Of<ISolitaireFeatureAvailability>().AllHazardBoostersDisabled())
            return;
        var lastGame = Services.Of<ILastGameHazardDataService>();
        foreach (var slot in (PowerUp?[])[preGame.slot1PowerUpPrefab, preGame.slot2PowerUpPrefab, preGame.slot3PowerUpPrefab])
            if (slot is { powerUpActive: true } && slot.Exists())
            {
                myActivePowerUps |= slot.type;
                lastGame.BoosterActivated(slot.type);
            }
    }

    /// <summary>Paid for, and not yet used.</summary>
    public bool IsPowerUpPurchased(PowerUpType type) =>
        (PurchaseRecovery.powerup & type) == type || savedData is { } progress && (progress.powerUpPurchased & type) == type;

    public void ShowInGameBoosters(PlayfieldData? levelData)
    {
        if (BoosterHUD.Inst is not { } hud || !hud.Exists())
            return;
        hud.Show();
        if (levelData == null)
            return;
        PowerUpType[] types = [levelData.slot1PowerUp, levelData.slot2PowerUp, levelData.slot3PowerUp];
        var isTaught = LorvaneOnboardingConfig.IntroducesBoostersByLevel;
        List<bool> shown = [.. types.Select(type => !isTaught || LorvaneOnboardingConfig.Inst!.CanShowBoosterOfTypeInGameForNewOnboarding(type))];
        for (var i = 0; i < types.Length && hud.boosterButtons.Length >= types.Length; i++)
        {
            if (shown[i])
                hud.boosterButtons[i].SetPowerUpType(types[i], true);
            else
                hud.boosterButtons[i].SetBoosterLockedState(types[i]);
            hud.boosterButtonsLayoutGrpObjects[i].SetActive(shown[i]);
        }
        SetUpBoosterCallbacks();
        BoosterTutorials.Inst.CheckShouldShowMokuCardTutorials();
        if (HazardBoosterPulseCfgDb.Inst is { BOOSTER_PULSE_ON: true })
            StartPulsing(shown);
    }

    public void SetUpBoosterCallbacks()
    {
        if (BoosterHUD.Inst is not { } hud || !hud.Exists())
            return;
        foreach (var slot in hud.boosterButtons)
            if (slot.Exists())
                SetupInGameBoosterActivatedCallback(slot);
    }

    /// <summary>Bought in a game, a booster acts at once; the purchase is saved before.</summary>
    public void SetupInGameBoosterActivatedCallback(PowerUp slot)
    {
        slot.ResetOnPowerUpPurchased();
        slot.onPowerUpPurchased += () =>
        {
            myActivePowerUps |= slot.type;
            savedData?.powerUpPurchased |= slot.type;
            GamePrefs.Inst.Save(savedData, true);
            BoosterCheck(slot);
            if (GoldStarsHUDView.Inst is { } stars && stars.Exists())
                stars.PowerupActivated(meterCardStreak, slot.type, ActiveGameType);
        };
    }

    public void SetupPreGameBoosterButtonActivateCallbacks(PowerUp? slotPowerUpPrefab)
    {
        if (!slotPowerUpPrefab.Exists())
        {
            HOKU.Error("slotPowerUpPrefab is null when it should never be!", HOKU.Topic.SOLITAIRE_GAME);
            return;
        }
        slotPowerUpPrefab.onPowerUpPurchased += () =>
        {
            savedData?.powerUpPurchased |= slotPowerUpPrefab.type;
            GamePrefs.Inst.Save(savedData, true);
            CheckInGameBooster(slotPowerUpPrefab.type);
        };
    }

    /// <summary>A purchase on the pre-game screen may end only when the game runs already.</summary>
    public void CheckInGameBooster(PowerUpType type)
    {
        if (!isPlayingGame && !dealing || BoosterHUD.Inst is not { } hud || !hud.Exists())
            return;
        foreach (var slot in hud.boosterButtons)
        {
            if (!slot.Exists())
                HOKU.Error("CheckInGameBooster: btn null. ", HOKU.Topic.SOLITAIRE_GAME, type.ToString());
            else if (slot.type == type)
            {
                myActivePowerUps |= type;
                slot.SetPowerUpPurchasedShow(true, true);
                BoosterCheck(slot);
            }
        }
    }

    public void BoosterCheck(PowerUp slot) => UpdateMgr.Inst.StartSequence(DoBoosterCheck(slot));

    public IClearHazardLogicManager GetClearHazardLogicManager() => Services.Of<IClearHazardLogicManager>();

    private static void StartPulsing(List<bool> shown)
    {
        HazardBoosterPulseActivation.Inst.InitializeHazardBoostersForPulsing(shown);
        HazardBoosterPulseAnimController.Inst.CheckAndActivateBoosterPulseAnim();
    }
}
