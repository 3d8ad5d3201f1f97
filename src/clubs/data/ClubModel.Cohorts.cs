/// <summary>Tests are made with whole clubs, so that all members find the same game.</summary>
public partial class ClubModel
{
    private const string Reported = "club_ab_analytics_reported_";

    /// <summary>Whoever asks first gives the club its cohort and tells the server.</summary>
    public bool IsInClubCohort(string abTestName, string cohortName)
    {
        abTests ??= [];
        if (!abTests.TryGetValue(abTestName, out var cohort))
        {
            cohort = ClubABCfg.Inst?.GetClubCohort(clubId, abTestName)?.name;
            if (cohort == null)
                return false;
            abTests[abTestName] = cohort;
            ClubsOperationManager.Inst.AssignAbTest(clubId, abTestName, cohort, null);
        }
        ReportAnalyticsClubAB(abTestName, cohort);
        return cohort == cohortName;
    }

    /// <summary>Once on this device, whichever club it is about.</summary>
    private static void ReportAnalyticsClubAB(string abTestName, string cohortName)
    {
        var key = $"{Reported}{abTestName}_{cohortName}";
        var preferences = Services.Of<IPlayerPrefsService>();
        if (preferences.GetInt(key) == 1)
            return;
        preferences.SetInt(key, 1);
        UIAnalyticHelper.SendLegacyUIEvent("clubs_abtest", abTestName, cohortName);
    }
}
