/// <summary>Other clubs: those that fit the player, or have the name that he looks for.</summary>
public partial class ClubhouseUIV2Controller
{
    /// <summary>More results are asked for when the list is scrolled so close to its end.</summary>
    private const float NearEnd = 0.02f;

    public InputField? searchInputUI;
    public ScrollView? srhScrollRect;
    public GameObject? browseTabListRootNode;
    public GameObject? clubEntryPrefab;
    public GameObject? browseLoadingGo;
    public GameObject? browseNoResultTextUI;

    /// <summary>Answers to earlier questions are not wanted any more.</summary>
    private int question;

    private string searched = "";

    /// <summary>Where the next results begin; null after the last ones.</summary>
    private string? searchCursorStr;

    /// <summary>Wired to the magnifying glass.</summary>
    public void OnSearchClicked() => Search();

    private void Search()
    {
        (searched, searchCursorStr) = (searchInputUI!.Text.Trim(), null);
        ClearRows();
        browseNoResultTextUI!.SetActive(false);
        UIAnalyticHelper.SendLegacyUIEvent(MainUi, "discover", searched == "" ? "btn_clicked" : "search", searched);
        if (searched == "")
            Recommend();
        else
            LoadResults();
    }

    private void Recommend()
    {
        var asked = Ask();
        var number = ClubsCfg.Inst!.querySizeForRecommendations;
        if (entry != null)
            Clubs.GetRecommendedClubs_ClubEntry_Find(number, Take);
        else
            Clubs.GetRecommendedClubs_FromClubDiscover(number, Take);

        void Take(ClubRecommendationModel? found, ClubsOperationError? error)
        {
            if (!TryTakeAnswer(asked, error))
                return;
            List<ClubModel> others = [.. (found?.clubs ?? []).Where(static club => club.clubId != MyClubId)];
            var wasAdvised = Services.Of<IClubRecommendationFlow>().InDiscoveryMode();
            foreach (var club in others)
                UIAnalyticHelper.SendLegacyUIEvent(MainUi, "discover", "discover_result", wasAdvised ? "recommended" : club.recommendedResultType, club.clubId, others.Count);
            AddRows(WithRoom(others, found?.perks), found?.perks, "discover_tab");
        }
    }

    /// <summary>Clubs that are full, or in which nobody plays any more, help nobody.</summary>
    private static List<ClubModel> WithRoom(List<ClubModel> clubs, ClubPerksModel[]? perks)
    {
        var rules = ClubsCfg.Inst!;
        List<ClubModel> left = [.. clubs.Where(club => !(rules.ShouldDoClientFilteringOnSize && club.HasMaxMembers())
            && !(rules.ShouldDoClientFilteringOnInactivity && ClubRecommendationModel.FindPerkThroughClubId(perks, club.clubId)?.HasBeenUpdatedRecently() != true))];
        if (left.Count < clubs.Count)
            UIAnalyticHelper.SendLegacyUIEvent(MainUi, "client_filtering", "discover_result", $"{clubs.Count}", $"{clubs.Count - left.Count}");
        return left;
    }

    /// <summary>The first results, or those after the ones that show.</summary>
    private void LoadResults()
    {
        var (asked, isFirst) = (Ask(), searchCursorStr == null);
        Clubs.SearchClubs(searched, (found, error) =>
        {
            if (!TryTakeAnswer(asked, error))
                return;
            searchCursorStr = found?.cursor;
            if (isFirst)
                UIAnalyticHelper.SendLegacyUIEvent(MainUi, "discover", "discover_tab_search", searched, "", found?.clubs?.Length ?? 0);
            AddRows([.. found?.clubs ?? []], found?.perks, "search_result");
            UIAnalyticHelper.SendLegacyUIEvent("clubs_find", "search_tab", string.Join(", ", (found?.clubs ?? []).Select(static club => club.clubId)));
        }, searchCursorStr);
        searchCursorStr = null;
    }

    private void OnBrowseScrolled(Vector2 position)
    {
        if (searchCursorStr != null && position.y <= NearEnd)
            LoadResults();
    }

    private int Ask()
    {
        browseLoadingGo!.SetActive(true);
        return ++question;
    }

    private bool TryTakeAnswer(int asked, ClubsOperationError? error)
    {
        if (!this.Exists() || asked != question)
            return false;
        browseLoadingGo!.SetActive(false);
        if (error != null && error.code != ZOZNetworkError.NOT_FOUND)
        {
            HOKU.Error("Error fetching recommended clubs!", HOKU.Topic.CLUBS, error.ToString());
            Dialogs.Alert(error.alertTitle, error.alertMessage);
        }
        return true;
    }

    private void ClearRows()
    {
        browseTabListRootNode!.Transform.DestroyChildren();
        srhScrollRect!.VerticalNormalizedPosition = 1;
    }

    private void AddRows(List<ClubModel> clubs, ClubPerksModel[]? perks, string context)
    {
        foreach (var club in clubs)
        {
            var row = Instantiate(clubEntryPrefab!, browseTabListRootNode!.Transform, false).GetComponent<ClubEntryV2UI>()!;
            row.SetClub(new ClubEntryV2Data(club, ClubRecommendationModel.FindPerkThroughClubId(perks, club.clubId), -1, "", context, club.recommendedResultType));
        }
        browseNoResultTextUI!.SetActive(!browseTabListRootNode!.Transform.Children.Any(static row => row.GameObject.Exists()));
    }
}
