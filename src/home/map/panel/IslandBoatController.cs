/// <summary>The boat that leaves for a side track.</summary>
public class IslandBoatController : Component
{
    public int trackID;

    public void OnClickBoat() => NewUICompatibilityHelper.Inst.OrNull()?.OnClickBoatOrBriefcase(trackID);
}
