using System.Collections;

namespace LorvaneGame.FTUE;

/// <summary>What coins are for, taught before a level, with some to begin with.</summary>
public sealed class TutorialSequence3Coin(IUpdateMgrService updateMgr) : ITutorialSequence
{
    private const string Category = "COIN_TUTORIAL";
    private const string GivenOnBeach = "beach_coins_given";
    private const float CoinFlight = 2;

    public static bool IsGivenOnBeach => FlagInventory.Inst.GetBool(GivenOnBeach, false);

    private static LorvanePreGame? Screen => LorvanePreGame.Inst.OrNull();

    public CoroutineHandle StartTutorialSequence() => updateMgr.StartCoroutine(Teach());

    private static IEnumerator Teach()
    {
        Screen?.SetPregameButtonsInteractivity(false);
        Screen?.guide?.SetActive(false);
        yield return new RunAfterCurrentCoroutine(End);
        Report(0);
        yield return ShowNext();
        LorvaneFtueView.HideCategory(Category, true);
        GiveCoins();
        yield return CoinFlight;
        Report(1);
        yield return ShowNext();
        Screen?.SetPregameButtonsInteractivity(true);
        Report(2);
        yield return ShowNext();
        Report(3);
        LorvaneFtueView.HideCategory(Category, true);
    }

    /// <summary>Who has left the screen hears no more of it.</summary>
    private static CoroutineHandle? ShowNext() => Screen?.IsShowing() == true ? LorvaneFtueView.ShowCategory(Category, false, false, "") : null;

    private static void GiveCoins()
    {
        if (!VexoHud.Inst.Exists() || LorvaneOnboardingConfig.Inst is not { } config)
            return;
        PlayerData.GetPlayerData().ChangeCoins(new InitialPlayerBalanceTokenAdjustment(config.CoinTutorialAmount, "coinTutorial"),
            true, false, true, false, false);
        Services.Of<IGenericDialogManager>().ShowTokenFlyOverToBalance(false, true);
        Advance();
        Screen?.UpdatePlayfieldDataByGameType();
    }

    /// <summary>Whatever interrupted the lesson, the player can go on, and it doesn't come again. Only who has ended the game may still lack his coins.</summary>
    private static void End(Exception? reason)
    {
        if (reason is UpdateManagerShutdownException)
            return;
        Screen?.SetPregameButtonsInteractivity(true);
        Screen?.guide?.SetActive(true);
        LorvaneFtueView.HideCategory(Category, true);
        Advance();
    }

    private static void Advance()
    {
        // There the lessons of the cards go on.
        if (LorvaneOnboardingConfig.IsActiveNewIntroIsland())
        {
            FlagInventory.Inst.SetBool(GivenOnBeach, true, true);
            return;
        }
        if (LorvaneFtueSequenceController.Inst is not { } lessons || !lessons.Exists())
            return;
        lessons.tutorialState = LorvaneFtueType.Tutorial6Wild;
        lessons.savedData.Save();
    }

    private static void Report(int step) => FTUEAnalyticHelper.SendEventForParams(new CoinTutorialSequenceStepFTUEEventParams(step));
}
