/// <summary>Asked by scripts of the live configuration.</summary>
public static class ClubLiveopsUtils
{
    public static bool IsInCohort(string experimentName, string cohortName) =>
        ClubsCachedDataCenter.Inst.MyClub?.IsInClubCohort(experimentName, cohortName) == true;
}
