/// <summary>Other clubs: those that fit the player, or have the name that he looks for.</summary>
public partial class ClubhouseUIV2Controller
{
    public InputField? searchInputUI;
    public GameObject? browseTabListRootNode;
    public GameObject? clubEntryPrefab;
    public GameObject? browseLoadingGo;
    public GameObject? browseNoResultTextUI;

    private int question;

    /// <summary>Wired to the magnifying glass.</summary>
    public void OnSearchClicked() => Search();

    private void Search()
    {
        var text = searchInputUI!.Text.Trim();
        var asked = ++question;
        ShowClubs([], null, "");
        browseLoadingGo!.SetActive(true);
        browseNoResultTextUI!.SetActive(false);
        UIAnalyticHelper.SendLegacyUIEvent(MainUi, "discover", text == "" ? "btn_clicked" : "search", text);
        if (text == "")
            Clubs.GetRecommendedClubs_ClubEntry_Find(ClubsCfg.Inst!.querySizeForRecommendations, (found, error) => Answer(asked, found?.clubs, found?.perks, "discover_tab", error));
        else
            Clubs.SearchClubs(text, (found, error) => Answer(asked, found?.clubs, found?.perks, "search_result", error));
    }

    private void Answer(int asked, IEnumerable<ClubModel>? clubs, ClubPerksModel[]? perks, string context, ClubsOperationError? error)
    {
        if (!this.Exists() || asked != question)
            return;
        browseLoadingGo!.SetActive(false);
        List<ClubModel> others = [.. (clubs ?? []).Where(static club => club.clubId != MyClubId)];
        browseNoResultTextUI!.SetActive(others.Count == 0);
        ShowClubs(others, perks, context);
        if (error != null && error.code != ZOZNetworkError.NOT_FOUND)
            Dialogs.Alert(error.alertTitle, error.alertMessage);
    }

    private void ShowClubs(List<ClubModel> clubs, ClubPerksModel[]? perks, string context)
    {
        var place = browseTabListRootNode!.Transform;
        foreach (var old in place.Children.ToArray())
            Destroy(old.GameObject);
        foreach (var club in clubs)
        {
            var row = Instantiate(clubEntryPrefab!, place, false).GetComponent<ClubEntryV2UI>()!;
            row.SetClub(new ClubEntryV2Data(club, ClubRecommendationModel.FindPerkThroughClubId(perks, club.clubId), -1, "", context, club.recommendedResultType));
            row.joinedCallback = OnJoined;
        }
    }
}
