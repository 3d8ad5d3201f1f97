using System.Globalization;

/// <summary>Hands over the gems at the end of a competition.</summary>
[CanUnloadPrefabInstance]
public class ClubCompetitionGemSeqenceView : UIBaseModalDialogController
{
    private const int Places = 5;

    public Label? gemCount;
    public ClubCompetitionClubRankView? clubRankView;
    public Label? placeCount;
    public Label? totalGem;
    public Transform? gemIcon;
    public TokenFlyOver? flyFx;

    private bool isCollected;

    protected override string BackButtonContext => "ClubCompetitionInfo";

    protected override bool UseBackButtonContextButNotDefaultFlow => true;

    public static void LoadAndCall(Action<ClubCompetitionGemSeqenceView?>? action, bool callOnFailure, bool activityIndicator) =>
        Sole<ClubCompetitionGemSeqenceView>.Use(action, callOnFailure, activityIndicator);

    /// <param name="curGems">With the prize.</param>
    public void Init(int curGems, int rewardGems, List<ClubCompetitionClubModel> allClubs, int myClubPlace)
    {
        gemCount!.Text = $"x{rewardGems}";
        totalGem!.Text = (curGems - rewardGems).ToString(CultureInfo.InvariantCulture);
        placeCount!.Text = myClubPlace is > 0 and <= Places ? Text.Inst.TranslateIfContains($"cc_club_rank_{myClubPlace}") : "";
        clubRankView!.SetClubs(allClubs);
    }

    /// <summary>Wired to the button. Who touches it again doesn't wait for the gems to fly.</summary>
    public void OnClickCollect()
    {
        if (isCollected)
        {
            Hide();
            return;
        }
        isCollected = true;
        Services.Of<IClubCompetitionUIManager>().RewardDisplayed(null);
        flyFx!.Init(TokenFlyOver.TokenType.gem);
        flyFx.Fly(gemIcon, totalGem, true, null, false, false, null, null, Hide);
    }

    protected override void OnCreated()
    {
        if (!Sole<ClubCompetitionGemSeqenceView>.Claim(this))
            return;
        base.OnCreated();
        MainCanvas?.WorldCamera = Camera.Main;
    }

    protected override void OnDidFinishShow()
    {
        base.OnDidFinishShow();
        AddEventForBackButton(OnClickCollect);
    }

    protected override void OnDidStartHide()
    {
        RemoveEventForBackButton();
        base.OnDidStartHide();
    }

    protected override void OnDestroyed()
    {
        Sole<ClubCompetitionGemSeqenceView>.Leave(this);
        base.OnDestroyed();
    }
}
