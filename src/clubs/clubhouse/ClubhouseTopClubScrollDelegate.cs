using TopClubs = ZOZMetaDataArrayWrapperModel<ClubPerkRankModel>;

/// <summary>All clubs, the best first.</summary>
public class ClubhouseTopClubScrollDelegate : ClubhouseRankingList
{
    private const int PageSize = 50;

    private string? cursor;
    private bool done;
    private bool loadingMoreTopClubs;

    protected override string Context => "top_clubs";

    protected override string NoRankText => "";

    /// <summary>Pages that are there stay.</summary>
    public void SwitchToTopTab()
    {
        if (Clubs.Count == 0)
            Ask();
    }

    protected override void OnBottomReached() => Ask();

    protected override void Ask()
    {
        if (done || loadingMoreTopClubs)
            return;
        loadingMoreTopClubs = true;
        ShowLoading(true);
        ClubsOperationManager.Inst.GetTopClubRanks(Take, PageSize, Clubs.Count + 1, cursor);
    }

    private void Take(TopClubs? page, ClubsOperationError? error)
    {
        loadingMoreTopClubs = false;
        if (!this.Exists())
            return;
        if (error == null && (Clubs.Count == 0 || page!.cursorStr != cursor))
            Append(page!);
        else if (error?.code == ZOZNetworkError.NOT_FOUND)
            done = true;
        else if (error != null)
            HOKU.Error(error.alertMessage ?? "", HOKU.Topic.CLUBS);
        ShowLoading(false);
    }

    private void Append(TopClubs page)
    {
        List<ClubPerkRankModel> added = [.. page.array ?? []];
        cursor = page.cursorStr;
        Clubs.AddRange(added);
        Report("top", added);
        scrollRect!.RefillCellsDueToDataChange();
    }
}
