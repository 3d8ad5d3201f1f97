using System.Collections;

/// <summary>The suitcase on the map that leads to a track of extra levels.</summary>
public class Briefcase : Component
{
    private const string KnownKey = "briefcase_known_";
    private const float Interval = 0.5f;
    private const float PointingTime = 3;
    private const float ArrowScale = 150;

    public int trackId;

    /// <summary>The level of the main track that brings it.</summary>
    public int levelToShow = 35;

    /// <summary>What can be seen and pressed.</summary>
    public GameObject? FakeButton;

    private static bool IsMapOpen => IslandController.CurrentController.OrNull()?.IsShowing() == true && !NewUICompatibilityHelper.IsPregameScreenOpen();

    public void OnClickBriefcase() => NewUICompatibilityHelper.Inst.OrNull()?.OnClickBoatOrBriefcase(trackId);

    public bool ShouldToggleBriefcase() => Lorvane.savedData?.GetExistingLevelStatus(PlayfieldDataDB.MAIN_TRACK_ID, levelToShow)?.completed == true;

    protected override void OnFirstStep() => UpdateMgr.Inst.StartSequence(GameObject, DoFollowProgress());

    /// <summary>It comes in its own time, but goes with the map: no touch may find it below a table that is being dealt.</summary>
    protected override void OnStep()
    {
        if (FakeButton is { ActiveSelf: true } && !IsMapOpen)
            FakeButton.SetActive(false);
    }

    private IEnumerator DoFollowProgress()
    {
        while (true)
        {
            FakeButton.OrNull()?.SetActive(ShouldToggleBriefcase() && IsMapOpen);
            if (FakeButton is { ActiveSelf: true } && HomeMap.IsFree && !FlagInventory.Inst.GetBool(KnownKey + trackId, false))
                yield return DoPointOut();
            yield return Interval;
        }
    }

    /// <summary>An arrow shows the player what is new.</summary>
    private IEnumerator DoPointOut()
    {
        FlagInventory.Inst.SetBool(KnownKey + trackId, true, true);
        if (LorvaneFtueSequenceController.Inst is not { } guide)
            yield break;
        var middle = FakeButton!.RectTransform.Rect.center;
        guide.ShowArbitraryArrowLocalPos(FakeButton.Transform, new Vector3(middle.x, middle.y, 0), Vector3.one * ArrowScale, Quaternion.identity);
        yield return PointingTime;
        guide.OrNull()?.HideArrow();
    }
}
