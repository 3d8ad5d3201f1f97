/// <summary>What a tap on the slot does: switch on, sell, switch off, or tell when it unlocks.</summary>
public partial class PowerUp
{
    private static string PulseState => HazardBoosterPulseCfgDb.Inst is { BOOSTER_PULSE_ON: true } ? "pulse_active" : "pulse_inactive";

    /// <summary>No other offer is open.</summary>
    private static bool IsDialogGateOpen =>
        LorvaneUpsellPowerDialog.Inst is { upsellPowersEventstates.currentState: "ready" or "hideWild" } dialog && dialog.Exists();

    private string InventoryName => type.ToString();

    public void OnClickPowerUpButton(Dispatcher? sender)
    {
        // More time is used up at once. A double tap would take two.
        if (waitToTurnOffCoroutine is { IsDone: false })
            return;
        if (currLockState == BoosterLockState.locked)
            TellWhenItUnlocks();
        else if (powerUpActive || !IsDialogGateOpen)
            TryToUndoPowerUpIfAllowed();
        else
            ActivateOrUpsellPowerUp();
    }

    /// <summary>The guide brings it to the table of this very level.</summary>
    private bool IsComingNow => LorvaneOnboardingConfig.Inst?.CanShowBoosterTutorialOfTypeInGameForNewOnboarding(lockedBoosterType) == true
        || LorvaneOnboardingConfig.IsAboutToBeTaught(lockedBoosterType);

    private void TellWhenItUnlocks()
    {
        if (IsComingNow)
        {
            infoBubbleForLockedBooster?.ShowBubbleInfoWithText(Text.Inst.TranslateIfContains("onboarding_coming_booster"));
            return;
        }
        if (LorvaneOnboardingConfig.Inst?.GetBoosterUnlockLevelForType(lockedBoosterType) is >= 1 and var level)
            infoBubbleForLockedBooster?.ShowBubbleInfoWithText(string.Format(Text.Inst.TranslateIfContains("onboarding_locked_booster"), level));
    }

    private void ActivateOrUpsellPowerUp()
    {
        if (StoreInventory.Inst.GetBoosterCount(InventoryName) < 1)
        {
            SetUpsellPowerDialog();
            return;
        }
        StoreInventory.Inst.ApplyBoosterDelta(InventoryName, -1, "in_game_use", true);
        SetPowerUpActive(type, false);
        SetPowerUpPurchasedShow(type, false);
        if (UndoBoostersOnPreGameEnabledV2())
            ShowInfoBubble();
    }

    private void SetUpsellPowerDialog()
    {
        if (powerUpActive || !IsDialogGateOpen)
            return;
        LorvaneUpsellBoosterUIController.LoadAndCall(dialog =>
        {
            if (!dialog.Exists())
                return;
            dialog.DoSetupPowerDialog(type, this);
            dialog.Show();
            UIAnalyticHelper.SendLegacyUIEvent("booster_purchase_dialog", "show", GetBoosterTypeString(type), PulseState, "");
        }, false, true);
    }

    /// <summary>Gives the booster back as an owned one, however it was come by.</summary>
    private void TryToUndoPowerUpIfAllowed()
    {
        if (powerUpActive && UndoBoostersOnPreGameEnabledV2() && Services.Of<IGameStateMachine>().GetState() == GameStateMachine.State.GameEntry)
            TurnOffSelectedPowerup();
    }

    private void TurnOffSelectedPowerup()
    {
        StoreInventory.Inst.ApplyBoosterDelta(InventoryName, 1, "pregame_undo", true);
        SetQuestionButtonToPurchased(false);
        powerUpActive = false;
        Lorvane.savedData?.powerUpPurchased &= ~type;
        GamePrefs.Inst.Save(Lorvane.savedData, true);
        UpdateBoosterCounter();
        if (Locator.Inst.GetService<ILevelAutoTunerLocalCache>()?.GetLevelAutoTunerGameResultsModel().sinks is { boostersUsed: > 0 } sinks)
            sinks.boostersUsed--;
        UIAnalyticHelper.SendLegacyUIEvent("booster_activation", "deactivate", GetBoosterTypeString(type), "", "");
    }
}
