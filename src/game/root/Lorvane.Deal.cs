/// <summary>Preparing a deal and playing it out.</summary>
[NotBuilt("deal")]
public partial class Lorvane
{
    /// <summary>
    /// A null handle means that no sequence was started, so a caller has nothing to wait for or
    /// stop. The other two deal starters answer alike.
    /// </summary>
    public CoroutineHandle? InitDeck() => null;

    public CoroutineHandle? FinishDeal(PlayfieldData levelData) => null;

    public CoroutineHandle? PrepareDealThenDeal(PlayfieldData levelData) => null;

    public void PrepareToDeal(PlayfieldData levelData)
    {
    }

    public void AddCardToMyPlayField(Card card, bool isUncovered)
    {
    }

    /// <summary>
    /// Does nothing while there is no deck, so it may be called before one exists.
    /// </summary>
    public void SetCardBacksOnCards()
    {
        if (myDeckOfCards.Exists())
            myDeckOfCards.SetCardBackTexture();
    }

    public LevelStatusData? GetCurrentLSD() => null;

    public PredeterminedGameLevelSetting? GetPredeterminedSettingForCurrentLevel() => null;

    /// <summary>
    /// CheckInputOff calls this when asked to pause card animations, and CheckInputOn calls
    /// ResumeAnyMiniMokuTimers as its counterpart.
    /// </summary>
    public void PauseAnyMiniMokuTimers()
    {
    }

    public void ResumeAnyMiniMokuTimers()
    {
    }

    public void StopAnyMiniMokuTimers()
    {
    }

    public void PausePlayableCardTimers()
    {
    }

    public void ResumePlayableCardTimers()
    {
    }

    public void StartNewGameLevelTimer(bool gameStartedWithPowerUp)
    {
    }

    public void GiveMoreTimeAndStartLevelTimer()
    {
    }

    public void StartLevelTimer(bool applyPowerUp)
    {
    }
}
