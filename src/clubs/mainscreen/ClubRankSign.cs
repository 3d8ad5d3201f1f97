/// <summary>The club's place among all clubs, while places pay and there are no leagues to be seen.</summary>
public class ClubRankSign : Component
{
    public GameObject? specialEventIndicator;
    public Label? currentClubRankText;

    /// <summary>Wired to the sign.</summary>
    public void OnClickSpecialEventSign()
    {
        IClubLeaguesSeasonStatusModel season = ClubLeaguesSeasonStatusModel.Inst;
        // Ranks are requested only while leagues are enabled but still hidden, and only if the
        // season can update. The prize screen below opens either way, without waiting for them.
        if (ClubLeaguesFeatureConfig.Inst is { isEnabled: true, isVisible: false } && season.CanUpdate())
        {
            season.SetShouldGetRanks(true);
            season.Update(null, null);
        }
        ClubLeaderboardInfoController.LoadAndCall(static prizes => prizes.OrNull()?.Show(), false, true);
    }

    protected override void OnEnabled()
    {
        var isWanted = ClubLeaderboardManager.IsClubLeaderboardAvailable && !ClubLeaguesFeatureConfig.AreLeaguesOn;
        specialEventIndicator!.SetActive(isWanted);
        // Without a club id nothing is asked and the text stays as it was. A missing place or a
        // rank of 0 shows "-".
        if (isWanted && ClubsCachedDataCenter.Inst.MyClubId is { Length: > 0 } club)
            ClubsOperationManager.Inst.GetClubRank(club, null, (place, _) =>
            {
                // The sign may have been destroyed before the answer comes.
                if (this.Exists())
                    currentClubRankText!.Text = place is { rank: > 0 } ? place.rank.Grouped() : "-";
            });
    }
}
