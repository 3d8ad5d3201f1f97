using System.Collections;

/// <summary>A club with its gold.</summary>
public class ClubCompetitionClubRankListItemView : Component
{
    public Label? clubNameTxt;
    public Label? goldBarTxt;
    public Label? rankTxt;
    public GameObject? myClubBtn;
    public Image? clubIcon;
    public GameObject? specialTreatment;

    /// <summary>What the place pays. It is locked as long as the club has no gold.</summary>
    public GameObject? tier;
    public Label? gemCount;
    public GameObject? lockObj;

    private ClubCompetitionLobbyController? _lobby;
    private CoroutineHandle? climbing;

    public RectTransform Place => GameObject.RectTransform;

    /// <summary>Wired to the button on the own club.</summary>
    public void OnClickMyClubButton() => _lobby?.OnClickMyClubButton();

    public void Init(ClubCompetitionClubModel club, ClubCompetitionRewardsConfig? reward, ClubCompetitionLobbyController? lobby)
    {
        _lobby = lobby;
        var isMine = club.clubId == ClubsCachedDataCenter.Inst.MyClubId;
        clubNameTxt!.Text = club.name ?? "";
        goldBarTxt!.Text = club.numGoldBars.Grouped();
        rankTxt!.Text = club.RankUIFriendly();
        clubIcon!.Sprite = ClubIconData.Inst?.FindSprite(club.iconId);
        specialTreatment!.SetActive(isMine);
        myClubBtn!.SetActive(isMine && lobby != null);
        tier!.SetActive(reward != null);
        gemCount!.Text = $"{reward?.gems}";
        lockObj!.SetActive(!club.IsRanked());
    }

    public void Climb(float from, float to, float pause, float seconds) => UpdateMgr.Inst.StartSequence(ref climbing, GameObject, DoClimb(from, to, pause, seconds));

    private IEnumerator DoClimb(float from, float to, float pause, float seconds)
    {
        MoveTo(from);
        if (seconds > 0)
            yield return pause;
        for (var time = 0f; time < seconds; time += Clock.Delta)
        {
            MoveTo(float.Lerp(from, to, MathF.Sin(time / seconds * MathF.PI / 2)));
            yield return null;
        }
        MoveTo(to);
    }

    private void MoveTo(float height) => Place.AnchoredPosition = Place.AnchoredPosition with { y = height };
}
