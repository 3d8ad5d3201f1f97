/// <summary>The clubs above and below the player's own.</summary>
public class ClubhouseAroundMeScrollDelegate : ClubhouseRankingList
{
    private const int PageSize = 10;

    /// <summary>Rows that show above the player's club.</summary>
    private const int RowsAbove = 2;

    private ClubPerkAroundMeModel? window;
    private string centre = "";
    private long cachedTotalPoints;
    private bool loadingMoreUpClub;
    private bool loadingMoreBelowClub;

    protected override string Context => "my_club_rank";

    protected override string NoRankText => "-";

    /// <summary>The player may have changed his club since the last look, or may have had no answer.</summary>
    public void SwitchToAroundMe(string clubId)
    {
        if (window != null && centre == clubId)
            return;
        (window, centre) = (null, clubId);
        Clubs.Clear();
        scrollRect!.RefillCells(0);
        Ask();
    }

    protected override void Ask()
    {
        if (window != null)
            return;
        var clubId = centre;
        ShowLoading(true);
        ClubsOperationManager.Inst.GetClubsAroundMe(clubId, (found, _) =>
        {
            if (!this.Exists() || window != null || centre != clubId)
                return;
            if (found == null)
            {
                ShowLoading(false);
                return;
            }
            // What the cache holds stays as it came.
            window = new ClubPerkAroundMeModel
            {
                upCursor = found.upCursor, belowCursor = found.belowCursor, noUpClubs = found.noUpClubs, noBelowClubs = found.noBelowClubs,
            };
            Clubs.AddRange(found.clubs);
            var mine = Clubs.FindLastIndex(one => one.club?.clubId == clubId);
            cachedTotalPoints = mine < 0 ? 0 : Clubs[mine].perk?.totalPoints ?? 0;
            Report("aroundme", Clubs);
            ShowLoading(false);
            scrollRect!.RefillCells(Math.Max(mine - RowsAbove, 0));
        }, PageSize, PageSize);
    }

    protected override void OnBottomReached()
    {
        if (loadingMoreBelowClub || window is not { noBelowClubs: false })
            return;
        loadingMoreBelowClub = true;
        ShowLoading(true);
        ClubsOperationManager.Inst.GetClubsEqualOrBelowMeWithCursor(cachedTotalPoints, window.belowCursor, (found, _) =>
        {
            loadingMoreBelowClub = false;
            if (!Arrived(found))
                return;
            (window.belowCursor, window.noBelowClubs) = (found!.belowCursor, found.noBelowClubs);
            Add(found.clubs, Clubs.Count, Clubs[^1].rank + 1);
            scrollRect!.RefillCellsDueToDataChange();
        }, PageSize);
    }

    protected override void OnTopReached()
    {
        if (loadingMoreUpClub || window is not { noUpClubs: false })
            return;
        loadingMoreUpClub = true;
        ShowLoading(true);
        ClubsOperationManager.Inst.GetClubsAboveMeWithCursor(cachedTotalPoints, window.upCursor, (found, _) =>
        {
            loadingMoreUpClub = false;
            if (!Arrived(found))
                return;
            (window.upCursor, window.noUpClubs) = (found!.upCursor, found.noUpClubs);
            Add(found.clubs, 0, Clubs[0].rank - found.clubs.Count);
            scrollRect!.RefillCells(found.clubs.Count);
        }, PageSize);
    }

    private bool Arrived(ClubPerkAroundMeModel? found)
    {
        if (!this.Exists())
            return false;
        ShowLoading(false);
        return found != null;
    }

    /// <summary>Clubs have overtaken each other since the first answer, so places go on from those in the list.</summary>
    private void Add(List<ClubPerkRankModel> added, int index, int firstRank)
    {
        for (var i = 0; i < added.Count; i++)
            added[i].rank = Math.Max(1, firstRank + i);
        Clubs.InsertRange(index, added);
        Report("aroundme", added);
    }
}
