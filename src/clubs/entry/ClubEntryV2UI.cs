/*
 * Fills one row of a club list from a ClubEntryV2Data and passes on the taps on it. SetClub comes
 * first: it stores the data that the colours, the rank, the league badge and both tap handlers
 * read afterwards. A list registers its callbacks separately, and a tap on the row falls back to
 * the club info screen when no callback waits. Labels and images marked optional may be absent, so
 * those are reached through OrNull, while the name, the member count and the crest have to be
 * wired.
 */
using System.Globalization;

/// <summary>A club in a list: its crest and name, how many it has and how well they do, and the way in.</summary>
public class ClubEntryV2UI : ValidatedMonoBehaviour
{
    public Label? clubNameTextUI;
    public Label? clubMemberTextUI;

    [OptionalReference]
    public Label? clubMottoTextUI;

    [OptionalReference]
    public Label? perkNumTextUI;

    [OptionalReference]
    public Label? clubRankTextUI;

    [OptionalReference]
    public Label? totalPointsTextUI;

    [OptionalReference]
    public Label? joinButtonTextUI;

    public Image? clubIconImgUI;

    [OptionalReference]
    public Image? bgWoodImg;

    /// <summary>Around the best clubs; its parent is switched.</summary>
    [OptionalReference]
    public Image? topClubFrameImg;

    [OptionalReference]
    public GameObject? rankTextObj;

    /// <summary>For lists without places.</summary>
    [OptionalReference]
    public Transform? clubLeagueBadgeLocation;

    public Color selectedColor = Color.white;
    public Color normalColor = Color.white;
    public Color selfNameColor = Color.white;
    public Color defaultNameColor = Color.white;

    /// <summary>By rank.</summary>
    public Color[] topClubFrameColors = [];
    /// <summary>
    /// Entry 0 belongs to rank 1. A rank beyond the end of the array gets the usual colour, so the
    /// array may be shorter than the number of framed ranks.
    /// </summary>
    public Color[] topClubBgColors = [];

    /// <summary>Called with the club's id.</summary>
    public Action<string>? joinActionCallback;

    /// <summary>
    /// Starts out empty rather than null, so curClub is null and the rank is −1 until SetClub
    /// accepts a club.
    /// </summary>
    private ClubEntryV2Data data = new();

    /// <summary>Serves one tap.</summary>
    private Action<ClubModel, ClubPerksModel?, int, string>? clubInfoActionCallback;

    public ClubModel? curClub => data.club;

    public Color BgColor => ColorOf(topClubBgColors, normalColor);

    public Color frameColor => ColorOf(topClubFrameColors, Color.white);

    public void Register_JoinButtonClicked_Callback(Action<string> callback) => joinActionCallback = callback;

    public void Register_ClubInfoButtonClicked_Callback(Action<ClubModel, ClubPerksModel?, int, string> callback) => clubInfoActionCallback = callback;

    /// <summary>
    /// Without data or without a club it returns at once, and the row keeps what it showed before.
    /// </summary>
    public void SetClub(ClubEntryV2Data? data)
    {
        if (data?.club is not { } club)
            return;
        this.data = data;
        clubNameTextUI!.Text = club.name;
        clubNameTextUI.Color = club.clubId == ClubsCachedDataCenter.Inst.MyClubId ? selfNameColor : defaultNameColor;
        clubMottoTextUI.OrNull()?.Text = club.motto;
        clubMemberTextUI!.Text = Text.Inst.TranslateIfContains(ClubsText.MEMBER_LABEL, [$"{club.memberCount}", $"{ClubModel.MAX_NUM_CLUB_MEMBER}"]) + "\n"
            + Translate(club.membership == ClubModel.Membership_Invite ? ClubsText.MEMBERSHIP_INVITE : ClubsText.MEMBERSHIP_PUBLIC);
        clubIconImgUI!.Sprite = ClubIconData.Inst.OrNull()?.FindSprite(club.iconId);
        // A club without perks data shows 0 here and in the count of finished perks.
        totalPointsTextUI.OrNull()?.Text = (data.perks?.totalPoints ?? 0).Grouped();
        perkNumTextUI.OrNull()?.Text = (data.perks?.NumFinishedPerks ?? 0).ToString(CultureInfo.InvariantCulture);
        joinButtonTextUI.OrNull()?.Text = Translate(ClubsText.BTN_JOIN);
        ShowRank();
        ShowLeague();
        // Has to follow the storing of the data, as the unselected colour depends on the new rank.
        // It also clears a selection left from the club shown before.
        SetSelectionState(false);
    }

    public void SetSelectionState(bool selected) => bgWoodImg.OrNull()?.Color = selected ? selectedColor : BgColor;

    /// <summary>Wired to the join button.</summary>
    public void JoinButtonClicked()
    {
        // When both are missing, the message names only the club.
        if (curClub == null || joinActionCallback == null)
            HOKU.Error("Join Club Button was clicked in ClubEntryV2UI but " + (curClub == null ? "current club is null" : "a join callback was not registered"),
                HOKU.Topic.CLUBS);
        else
            joinActionCallback(curClub.clubId);
    }

    /// <summary>Wired to the row: who is in this club?</summary>
    public void OnClicked()
    {
        if (curClub is not { } club)
        {
            HOKU.Error("Club Info Button was clicked in ClubEntryV2UI but current club is null", HOKU.Topic.CLUBS);
            return;
        }
        if (clubInfoActionCallback is { } callback)
        {
            // Cleared before the call, so that the callback can register another one for the next
            // tap without losing it. A second tap without a new registration takes the path below.
            clubInfoActionCallback = null;
            callback(club, data.perks, data.rank, data.context);
        }
        else if (club.clubId != ClubsCachedDataCenter.Inst.MyClubId)
            ClubInfoUIController.LoadAndCall(info =>
            {
                // The screen may not have come up, and then the tap has no effect.
                if (!info.Exists())
                    return;
                (info.m_Club, info.m_Perk, info.m_Rank) = (club, data.perks, data.rank);
                info.infoCfg = new ClubInfoUIController.ShowCfg { source = data.context, sub_source = data.sub_context };
                info.WaitShow();
            }, false, true);
    }

    private static string Translate(string key) => Text.Inst.TranslateIfContains(key);

    private void ShowRank()
    {
        // Without the reward configuration the right side is null and the comparison false, so no
        // club counts as a top one.
        var isTop = data.rank >= 1 && data.rank <= TopClubRewardCfgDB.Inst?.specialFrameForTopClubs;
        topClubFrameImg.OrNull()?.Transform.Parent?.GameObject.SetActive(isTop);
        topClubFrameImg.OrNull()?.Color = frameColor;
        // Hidden only if the rank is −1 and there is no text to stand in for it.
        rankTextObj.OrNull()?.SetActive(data.rank != -1 || data.noRankText.Length > 0);
        clubRankTextUI.OrNull()?.Text = data.rank > 0 ? data.rank.ToString(CultureInfo.InvariantCulture) : data.noRankText;
    }

    private void ShowLeague()
    {
        if (!clubLeagueBadgeLocation.Exists())
            return;
        // Badges are removed before the feature check, so a row filled again doesn't stack them,
        // nor keep one after leagues are switched off. The list is a copy, because destroying
        // children changes what is being walked through.
        foreach (var old in clubLeagueBadgeLocation.Children.ToList())
            Destroy(old.GameObject);
        // A club without perks data asks for league −1; if no badge data comes back, the place
        // stays empty.
        if (ClubLeaguesFeatureConfig.AreLeaguesOn)
            ClubLeaguesBadgeObjects.Inst?.GetBadgeData(data.perks?.GetLeagueId() ?? -1)?.CreatePrefabAtLocation(clubLeagueBadgeLocation);
    }

    /// <summary>
    /// The rank has to lie within both the configured limit and the array. With a limit of 3 and
    /// two colours, rank 2 takes colors[1], while rank 3 gets the usual colour, although ShowRank
    /// still switches its frame on. A missing configuration counts as a limit of 0.
    /// </summary>
    private Color ColorOf(Color[] colors, Color usual) =>
        data.rank >= 1 && data.rank <= Math.Min(TopClubRewardCfgDB.Inst?.specialFrameForTopClubs ?? 0, colors.Length) ? colors[data.rank - 1] : usual;
}
