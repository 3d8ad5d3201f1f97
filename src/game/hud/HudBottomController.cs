using static LorvaneActiveGameInfo;

/// <summary>The bar below the table, with its groups of buttons.</summary>
[NotBuilt]
public partial class HudBottomController : MonobehaviorView, IHudBottomController
{
    public static HudBottomController? Inst { get; protected set; }

    public GameObject? eventCounter;
    public GameObject? friendChallengeCounter;
    public EndGameGrpController endGameGrp = null!;
    public MoreCardsGrpController moreCardsGrp = null!;
    public UndoGrpController undoGrp = null!;
    public InGameVolcanoButtonController volcanoGrp = null!;
    public InGameWildButtonController wildGrp = null!;
    public HoldCardUIController? holdCardGrp;
    public DoubleWasteUIController? doubleWasteGrp;
    public LoginPromptController? loginGrp;
    public PrefabInstance? kangarooCardPI;

    protected override void RegisterController()
    {
    }

    public bool IsShowing => false;

    public void ShowGameOverGroup(bool areMoreCardsDisabledOnEndGame)
    {
    }

    public void HideGameOverGroup()
    {
    }

    public void ShowGenericProgressCounter(InGameProgressCounterType progressCounterType, string goalId)
    {
    }

    public void HideGenericProgressCounter()
    {
    }

    public void DisableGenericProgressCounter()
    {
    }

    public void ShowBingoProgressButton()
    {
    }

    public void HideBingoProgressButton()
    {
    }

    public void ToggleBingoInfoBtn(bool flag)
    {
    }

    public void ShowDadideZevuzScoreCounterHud()
    {
    }

    public void HideDadideZevuzScoreCounterHud()
    {
    }

    public void ShowMokuBarInventoryHud()
    {
    }

    public void HideMokuBarInventoryHud()
    {
    }

    public void ShowVidoruvurevLivesHud(Transform livesHudTransform)
    {
    }

    public void HideVidoruvurevLivesHud()
    {
    }

    public void ShowEventCounter()
    {
    }

    public void HideEventCounter()
    {
    }

    public void ShowFriendChallengeCounter()
    {
    }

    public void HideFriendChallengeCounter()
    {
    }

    public void ShowClubRaceReminder()
    {
    }

    public void HideClubRaceReminder()
    {
    }

    public void LoadAndShowClubRaceCounter(LorvaneGameSubType subGameType, float delayForResultsUI)
    {
    }

    public void HideLoadedClubRaceCounter()
    {
    }

    public void ShowBetupV2Counter(int basePoints, int betupV2Points, int betupV2Multiplier)
    {
    }

    public void ShowBetupV2SanctuaryCounter(int basePoints, int betupV2Points, int betupV2Multiplier)
    {
    }

    public void UnloadBetupV2Counter()
    {
    }

    public void ShowLoginButton()
    {
    }

    public void HideLoginButton(bool playAnim)
    {
    }

    public void UpdateInGameTrackAndLevel()
    {
    }
}
