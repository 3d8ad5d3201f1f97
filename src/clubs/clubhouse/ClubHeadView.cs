using System.Globalization;

/// <summary>What there is to know about a club at a glance.</summary>
public class ClubHeadView : Component
{
    public Label? nameTextUI;
    public Label? mottoTextUI;
    public Label? clubTypeTextUI;
    public Label? rankTextUI;
    public Label? totalPointsTextUI;
    public Image? clubIconImg;
    public Transform? leagueBadgeRoot;

    private ClubModel? club;

    /// <param name="perks">How the club does in the running event; null if that is still to be asked.</param>
    /// <param name="found">Told how the club stands, if that had to be asked.</param>
    public void Show(ClubModel club, ClubPerksModel? perks, int rank, Action<ClubPerkRankModel>? found = null)
    {
        this.club = club;
        nameTextUI!.Text = club.name;
        mottoTextUI!.Text = club.motto;
        clubIconImg!.Sprite = ClubIconData.Inst.OrNull()?.FindSprite(club.iconId);
        clubTypeTextUI!.Text = Text.Inst.TranslateIfContains(club.membership == ClubModel.Membership_Invite ? ClubsText.MEMBERSHIP_INVITE : ClubsText.MEMBERSHIP_PUBLIC);
        ShowStanding(perks, rank);
        if (perks == null)
            totalPointsTextUI!.Text = "-";
        if (perks == null || rank < 0)
            ClubsOperationManager.Inst.GetClubRank(club.clubId, null, (ranked, error) =>
            {
                if (error != null && error.code is not (ZOZNetworkError.NOT_FOUND or ClubsOperationError.CLUB_NO_EVENT_ERROR))
                    HOKU.Error("Get Club Rank Error", HOKU.Topic.CLUBS, club.clubId, error.ToString());
                if (!this.Exists() || this.club != club || ranked == null)
                    return;
                ShowStanding(ranked.perk, ranked.rank);
                found?.Invoke(ranked);
            });
    }

    /// <summary>Where there are leagues, a club's place is the one in its league.</summary>
    private void ShowStanding(ClubPerksModel? perks, int rank)
    {
        totalPointsTextUI!.Text = (perks?.totalPoints ?? 0).ToString("N0", CultureInfo.InvariantCulture);
        foreach (var old in leagueBadgeRoot!.Children.ToList())
            Destroy(old.GameObject);
        if (!ClubLeaguesFeatureConfig.AreLeaguesOn)
            rankTextUI!.Text = rank > 0 ? $"{Text.Inst.TranslateIfContains("rank")} {rank}" : "-";
        else if (perks == null)
            rankTextUI!.Text = "-";
        else
        {
            rankTextUI!.Text = ClubLeaguesConfigDB.Inst!.GetLeagueName(perks.GetLeagueId());
            ClubLeaguesBadgeObjects.ClubLeagueBadge.CreatePrefabAtLocation(leagueBadgeRoot, perks.GetLeagueId());
        }
    }
}
