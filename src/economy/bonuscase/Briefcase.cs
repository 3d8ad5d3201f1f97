using System.Collections;

/// <summary>The suitcase on the map that leads to a track of extra levels.</summary>
public class Briefcase : Component
{
    private const float Interval = 0.5f;

    public int trackId;

    /// <summary>The level of the main track that brings it.</summary>
    public int levelToShow = 35;

    /// <summary>What can be seen and pressed.</summary>
    public GameObject? FakeButton;

    public void OnClickBriefcase() => NewUICompatibilityHelper.Inst.OrNull()?.OnClickBoatOrBriefcase(trackId);

    public bool ShouldToggleBriefcase() => Lorvane.savedData?.GetExistingLevelStatus(PlayfieldDataDB.MAIN_TRACK_ID, levelToShow)?.completed == true;

    protected override void OnFirstStep() => UpdateMgr.Inst.StartSequence(GameObject, DoFollowProgress());

    private IEnumerator DoFollowProgress()
    {
        while (true)
        {
            FakeButton.OrNull()?.SetActive(ShouldToggleBriefcase() && IslandController.CurrentController.OrNull()?.IsShowing() == true && !NewUICompatibilityHelper.IsPregameScreenOpen());
            yield return Interval;
        }
    }
}
