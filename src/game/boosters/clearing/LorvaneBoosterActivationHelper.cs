using System.Collections;

/// <summary>Passes what the boosters ask for on to the live game.</summary>
public class LorvaneBoosterActivationHelper : ILorvaneBoosterActivation
{
    private static Lorvane Game => Lorvane.Inst ?? throw new InvalidOperationException("A booster acts without a game");

    public void CheckInputOff(string source, bool pausePlayableCardAnimations) => Game.CheckInputOff(source, pausePlayableCardAnimations);

    public void CheckInputOn(string source, bool resumePlayableCardAnimations) => Game.CheckInputOn(source, resumePlayableCardAnimations);

    public void PausePlayableCardTimers() => Game.PausePlayableCardTimers();

    public void ResumePlayableCardTimers() => Game.ResumePlayableCardTimers();

    public void HideUndoAndClearUndoCollection() => Game.HideUndoAndClearUndoCollection();

    public void CheckGameOver(bool onlyCheckWin, bool isLastCardClearedFromBoomerang) =>
        Game.CheckGameOver(onlyCheckWin, isLastCardClearedFromBoomerang);

    public void WaitForTime(float seconds, Action callback)
    {
        UpdateMgr.Inst.StartSequence(Wait());

        IEnumerator Wait()
        {
            yield return seconds;
            callback();
        }
    }

    public void ClearPowerUpFromPurchaseRecovery(PowerUp.PowerUpType type) => PurchaseRecovery.ClearPowerUp(type);

    public void SendLevelEvent(string action) =>
        Services.Of<ILevelAnalyticHelper>().SendEventForParams(new BoosterActivationLevelEventParams(action));

    public void ClearPowerupFromSaveData(PowerUp.PowerUpType type) => Lorvane.savedData?.powerUpPurchased &= ~type;

    public void ConfigureBannerAndPlayShowAnim(string textKey, PowerUp.PowerUpType type, string sfx, bool setZuvDoubleRewardSprite)
    {
        if (HugeWinBannerController.Inst is { } banner && banner.Exists())
            banner.ConfigureBannerAndPlayShowAnim(Text.Inst.TranslateIfContains(textKey), type, sfx, false);
    }

    public void PlaySFX(string name) => Services.Of<IJukeboxWrapper>().PlaySFX(name, 1);

    public void TryShowEndGameButtonAfterWait(float seconds) => UpdateMgr.Inst.StartSequence(Game.DoShowEndGameButton(seconds));

    public void FlipOpenCoveredCards(Card card) => Game.FlipOpenCoveredCards(card);

    public void RemoveCardFromMyPlayField(Card card) => Game.RemoveCardFromMyPlayField(card);

    public bool IsOnTable(Card card) => Game.PlayfieldCards().PlayfieldContains(card);

    public void EmitSplash(Card card) => Lorvane.Splash(card.root.Position);

    public IEnumerator UpdateMagicEyeForSharkHazard()
    {
        yield return UpdateMgr.Inst.StartSequence(LookAgain());

        static IEnumerator LookAgain()
        {
            if (!Game.IsPowerUpActive(PowerUp.PowerUpType.MagicEye))
                yield break;
            Game.PlayerAssist().SetAssistingPlayer(false);
            LorvaneFtueSequenceController.Inst.OrNull()?.HideArrow();
            yield return null;
            Game.ResumeMagicEyeIfActive();
        }
    }

    public bool IsPowerUpPurchased(PowerUp.PowerUpType type) => Game.IsPowerUpPurchased(type);

    public bool CheckCardClearable(Card card, bool doClear, bool powerUpClear, bool skipAnimDelays) =>
        Game.CheckCardClearable(card, doClear, powerUpClear, skipAnimDelays);

    public CoroutineHandle? MoveCardAsync(Card card, Vector3 offset, float speedMod, float zMod, float yMod, float zAngleMod, bool zAngleReset,
        bool superFast) =>
        Game.MoveCardAsync(card, card.root.LocalPosition + offset, speedMod, zMod, yMod, zAngleMod, zAngleReset, superFast);
}
