/// <summary>The clubs that the server recommends, some at a time.</summary>
public partial class ClubEntryControllerV2
{
    /// <summary>In the order in which they are shown.</summary>
    private List<ClubModel> clubRecoModelsFromV3 = [];

    private ClubRecommendationModel? clubRecV3;
    private int refreshStartIndex;

    /// <summary>The server is asked until it has answered once; then the list goes round.</summary>
    private void LoadClubRecommendationContent(bool cacheBust, bool isAskedAgain = false)
    {
        ShowOnly(loadingJoinGO);
        if (clubRecoModelsFromV3.Count > 0)
        {
            RenderRecommendedClubs();
            return;
        }
        ClubsOperationManager.Inst.GetRecommendedClubs_ClubEntryV2(ClubsCfg.Inst!.querySizeForRecommendations, (found, error) =>
        {
            if (!this.Exists() || !IsShowing)
                return;
            if (error != null)
            {
                if (!isAskedAgain)
                    Alert(error);
                AskAgainWhileShown(() => LoadClubRecommendationContent(true, true));
                return;
            }
            (clubRecV3, clubRecoModelsFromV3, refreshStartIndex) = (found, [.. found?.clubs ?? []], 0);
            RenderRecommendedClubs();
        }, cacheBust);
    }

    private void RenderRecommendedClubs()
    {
        var place = recommendedClubsContentPanelGO!.Transform;
        place.DestroyChildren();
        foreach (var (index, club) in NextWindow().Index())
        {
            var row = Instantiate(recommendedClubListItem_EntryOnly_Prefab!, place, false).GetComponent<ClubEntryV2UI>()!;
            row.normalColor = bannerColors[index % bannerColors.Length];
            row.SetClub(new ClubEntryV2Data(club, ClubRecommendationModel.FindPerkThroughClubId(clubRecV3?.perks, club.clubId), -1, "", Context,
                club.recommendedResultType));
            row.Register_JoinButtonClicked_Callback(JoinButtonClicked);
            row.Register_ClubInfoButtonClicked_Callback(ClubInfoButtonClicked);
        }
        ShowOnly(clubRecoModelsFromV3.Count > 0 ? recommendedClubsContentPanelGO : noClubRecommendationsGO);
    }

    /// <summary>When fewer than a window are left, the rest comes to the front, so that nobody is seen twice at once.</summary>
    private List<ClubModel> NextWindow()
    {
        var (count, limit) = (clubRecoModelsFromV3.Count, clubEntryRecommendationsLimit);
        if (count == 0)
            return [];
        var window = clubRecoModelsFromV3.GetRange(refreshStartIndex, Math.Min(count, limit));
        refreshStartIndex = (refreshStartIndex + limit) % count;
        if (count - refreshStartIndex < limit)
        {
            clubRecoModelsFromV3 = [.. clubRecoModelsFromV3.Skip(refreshStartIndex), .. clubRecoModelsFromV3.Take(refreshStartIndex)];
            refreshStartIndex = 0;
        }
        return window;
    }

    /// <summary>The button for others also asks again when nothing was found.</summary>
    private void ShowOnly(GameObject? part)
    {
        foreach (var one in new[] { loadingJoinGO, noClubRecommendationsGO, recommendedClubsContentPanelGO })
            one!.SetActive(one == part);
        recommendedClubsRefreshGO!.SetActive(part != loadingJoinGO);
    }
}
