/*
 * Runs the per-frame work of the table. OnStep tilts the table on capable devices and then, during
 * a game, stops or starts the timers by whether something covers the table, and adds the frame to
 * gameDuration while unpaused. StopTimers and StartTimers act only when isGamePaused changes, and
 * SetPaused passes the change on to the cards. CheckInputOff works with CheckInputOn through a
 * shared flag and count.
 */
using static Card;

/// <summary>Each frame of the table: pausing while something covers it, the clock of the game, and the tilt of the device.</summary>
public partial class Lorvane
{
    /// <summary>
    /// SetWildAnchor multiplies viewport fractions by this width and height to get a position for
    /// the wild card's button.
    /// </summary>
    private const float WildUIWidth = 1214;
    private const float WildUIHeight = 768;

    /// <summary>Whether anything lies over the table, so that its clocks have to wait.</summary>
    public static bool IsCovered =>
        IsBehindDialog || LorvaneFtueView.IsShowing() || Locator.Inst.GetService<LorvaneStoryFtueController>()?.IsFtueUIShowing() == true;

    /// <summary>As <see cref="IsCovered"/>, the guide apart.</summary>
    public static bool IsBehindDialog =>
        VexoApplication.Instance is { ApplicationState: VexoApplicationState.Modal }
        || LorvaneUpsellBoosterUIController.IsPowerUpDialogOpen()
        || Services.Of<IGenericDialogManager>() is { IsViewAvailable: true, IsShowing: true }
        || Services.Of<IVexoMenuService>().GetVexoMenuUIController() is { IsShowing: true }
        || PortraitCollectionUIController.Inst is { } portraits && portraits.Exists() && portraits.IsActiveAndEnabled
        || ClubInfoUIController.Inst is { IsShowing: true }
        || ClubChatScreen.Inst is { IsShowing: true }
        || ShopV3MainStoreView.IsShopV3ActiveAndOpen()
        || Locator.Inst.GetService<ShopInGameController>()?.IsShowing() == true
        || PurchaseCelebrationView.Inst.Exists()
        || PiggyBankBreakSequence.Inst.Exists()
        || PowerStreakDialogueView.Inst is { IsShowing: true };

    /// <summary>Input returns only when each "off" has had its "on".</summary>
    public void CheckInputOff(string source, bool pausePlayableCardAnimations = false)
    {
        checkGameplayInput = false;
        // The count runs downwards from 0: two calls leave -2, and ShouldCheckInput stays false
        // until two calls of CheckInputOn bring it back to 0.
        checkGameplayInputRefCount--;
        if (pausePlayableCardAnimations)
            PauseAnyMiniMokuTimers();
    }

    public void StopTimers()
    {
        // OnStep asks on each covered frame, and this guard lets only the first one reach the
        // cards.
        if (!isGamePaused)
            SetPaused(true);
    }

    public void StartTimers()
    {
        if (isGamePaused)
            SetPaused(false);
    }

    public void SetupAndShowUndo(bool actuallyShow)
    {
        // The price is refreshed even when the button is not to be shown.
        if (HudBottomController.Inst is { } bar && bar.Exists())
            bar.undoGrp.undoCostUI.SetupPrice();
        if (actuallyShow && LorvaneFtueSequenceController.IsButtonKnown(RewardType.UNDO) && LorvaneWildUI.Inst is { } wild && wild.Exists())
            wild.ShowUndoUI();
    }

    public void HideUndoAndClearUndoCollection()
    {
        hazardFlyingService.ClearedUndoCollection();
        // The list is emptied whether or not there is a button to hide.
        myUndoInfos.Clear();
        if (LorvaneWildUI.Inst is { } wild && wild.Exists())
            wild.HideUndoUI();
    }

    protected override void OnStep()
    {
        // Comes before the check for a running game, because the title tilts as well, with its own
        // factor.
        if (isDecentDevice)
            TiltTable();
        if (!isPlayingGame)
            return;
        // Decided before the clock is advanced, so a frame that finds the table covered adds
        // nothing to gameDuration.
        if (gamePausedDueToFTUE || IsCovered)
            StopTimers();
        else
            StartTimers();
        if (!isGamePaused)
            gameDuration += Clock.Delta;
    }

    /// <summary>Fuses and countdowns on the cards stand still with the game.</summary>
    private void SetPaused(bool pause)
    {
        isGamePaused = pause;
        foreach (var card in coreGame.PlayfieldCards().GetPlayableCards())
        {
            if (!card.Exists())
                continue;
            // Dynamite is held through its animation player, while a mini moku has its own pair of
            // pause calls.
            if (card.cardType == CardType.HazardDynamite && card.animPlayer.Exists())
                card.animPlayer.isPaused = pause;
            else if (card.cardType == CardType.MiniMoku && pause)
                card.PauseMiniMokuTimer();
            else if (card.cardType == CardType.MiniMoku)
                card.UnPauseMiniMokuTimer();
        }
    }

    private void TiltTable()
    {
        if (ShouldDisableAccelerometer())
            return;
        var tilt = UpdateAndGetSmoothAutoRevertingAcceleration() * accelerationFactorGlobal;
        tilt.x = Math.Clamp(tilt.x, -accelerationMaxAxisForce, accelerationMaxAxisForce);
        tilt.y = Math.Clamp(tilt.y, -accelerationMaxAxisForce, accelerationMaxAxisForce);
        // Compared with the tilt last applied, not with that of the last frame, so slow drift adds
        // up. With a minimum of 0.1 and steps of 0.04, the third step, at 0.12, is applied.
        if (Vector3.Distance(tilt, lastAppliedAcceleration) < minAxisForceDifferenceToApply)
            return;
        // Stored before the factor for game or title goes in, so that the next comparison uses the
        // same scale.
        lastAppliedAcceleration = tilt;
        if (camMapRotor.Exists() && camMapRotor != camDecoRotor)
            camMapRotor.LocalRotation = defaultCamMapRotation;
        tilt *= isInGame ? accelerationFactorGame : accelerationFactorTitle;
        // A factor of 0 ends here too, and the rotors then keep their rotation.
        if (tilt.x == 0 && tilt.y == 0)
            return;
        if (camDecoRotor.Exists())
            ParallaxRotate(camDecoRotor, tilt, defaultCamDecoRotation);
        if (allowSubtleCardRotation)
            TiltCards(tilt);
    }

    private void TiltCards(Vector3 tilt)
    {
        var extent = accelerationCardsBaseAngleExtent * accelerationCardsCurrentLevelAngleFactor;
        // The axes cross over: tilt along y turns the cards about x, and the other way round. With
        // an extent of 2, a tilt of (0.5, 0.25) gives angles of 0.5 and -1.
        if (isInGame && cardsRoot.Exists())
            cardsRoot.LocalRotation = Quaternion.Euler(tilt.y * extent, -tilt.x * extent, 0);
        // The anchor is worked out again only after the camera has turned far enough since the
        // last time.
        if (showBuyWildCard && Camera.Main is { } camera
            && Vector3.Angle(camera.Transform.Forward, lastCamForward) > wildUICamAngleDiffBeforeUpdate)
            SetWildAnchor();
    }

    /// <summary>The wild card's button belongs between the waste pile and the wild cards, wherever the camera looks.</summary>
    private void SetWildAnchor()
    {
        if (Camera.Main is not { } camera || LorvaneWildUI.Inst is not { } wild || !wild.Exists())
            return;
        lastCamForward = camera.Transform.Forward;
        var between = camera.WorldToViewport(cardsRoot!.TransformPoint((myPlayField.wastePilePosition + myPlayField.wildPilePosition) / 2));
        // Height is measured down from the top edge, hence the minus 1. A viewport point of (0.5,
        // 0.25) becomes (607, -576).
        wild.uiAnchorPosition = new Vector3(between.x * WildUIWidth, (between.y - 1) * WildUIHeight, 0);
    }
}
