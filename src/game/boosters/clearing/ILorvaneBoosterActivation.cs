using System.Collections;

/// <summary>What boosters ask of the game.</summary>
public interface ILorvaneBoosterActivation
{
    void CheckInputOff(string source, bool pausePlayableCardAnimations);

    void CheckInputOn(string source, bool resumePlayableCardAnimations);

    void PausePlayableCardTimers();

    void ResumePlayableCardTimers();

    void HideUndoAndClearUndoCollection();

    void CheckGameOver(bool onlyCheckWin, bool isLastCardClearedFromBoomerang);

    void WaitForTime(float seconds, Action callback);

    void ClearPowerUpFromPurchaseRecovery(PowerUp.PowerUpType type);

    void SendLevelEvent(string action);

    void ClearPowerupFromSaveData(PowerUp.PowerUpType type);

    void ConfigureBannerAndPlayShowAnim(string textKey, PowerUp.PowerUpType type, string sfx, bool setZuvDoubleRewardSprite);

    void PlaySFX(string name);

    void TryShowEndGameButtonAfterWait(float seconds);

    void FlipOpenCoveredCards(Card card);

    void RemoveCardFromMyPlayField(Card card);

    bool IsOnTable(Card card);

    void EmitSplash(Card card);

    IEnumerator UpdateMagicEyeForSharkHazard();

    bool IsPowerUpPurchased(PowerUp.PowerUpType type);

    bool CheckCardClearable(Card card, bool doClear, bool powerUpClear, bool skipAnimDelays);

    CoroutineHandle? MoveCardAsync(Card card, Vector3 offset, float speedMod, float zMod, float yMod, float zAngleMod, bool zAngleReset,
        bool superFast);
}
