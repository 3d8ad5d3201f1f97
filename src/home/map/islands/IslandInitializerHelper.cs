/// <summary>
/// Brings the islands' maps when they are wanted. Each island has a placeholder, in the order of the ids; where the scene names none, they are
/// made from the list of islands.
/// </summary>
public class IslandInitializerHelper : Component
{
    public PrefabInstance[] islandInstantiators = [];
    public PrefabInstance[] mokuSkiesIslandInstantiators = [];
    public PrefabInstance[] mokuSeasIslandInstantiators = [];
    public PrefabInstance[] mokuParadiseIslandInstantiators = [];
    public PrefabInstance[] newOnboardingIslandInstantiators = [];
    public PrefabInstance[] mokuPrehistoricIslandInstantiators = [];
    public PrefabInstance[] mokuOutbackIslandInstantiators = [];

    public static IslandInitializerHelper? Inst { get; protected set; }

    /// <summary>Hands over the controller of a new copy, or null. An island beyond the last one gets the map of the last.</summary>
    public void CreateIslandController(int trackID, int islandID, Action<IslandController?> onFinished)
    {
        var holders = ListOf(trackID);
        if (holders.Length == 0)
        {
            HOKU.Warn($"CreateIslandController unexpected error! (track = {trackID}, index = {islandID - 1}, length = 0)", HOKU.Topic.MAP);
            onFinished(null);
            return;
        }
        if (holders[Math.Clamp(islandID - 1, 0, holders.Length - 1)] is not { } holder || !holder.Exists())
        {
            onFinished(null);
            return;
        }
        // Leaving the island unloads its copy, so the placeholder has to stay.
        holder.selfDestruct = PrefabInstance.DestructionMode.KeepAround;
        holder.Instantiate(copy => onFinished(copy.OrNull()?.GetComponent<IslandController>()));
    }

    protected override void OnCreated()
    {
        if (Inst.Exists())
        {
            Log.Warning("There is already an instance of IslandInitializerHelper!", this);
            return;
        }
        Inst = this;
        foreach (var track in IslandInfo.All.GroupBy(static island => island.trackID))
            if (ListOf(track.Key) is { Length: 0 })
                ListOf(track.Key) = [.. track.Select(MakeHolder)];
    }

    protected override void OnDestroyed()
    {
        if (Inst == this)
            Inst = null;
    }

    private ref PrefabInstance[] ListOf(int trackID)
    {
        switch (trackID)
        {
            case PlayfieldDataDB.MOKUSKIES_TRACK_ID:
                return ref mokuSkiesIslandInstantiators;
            case PlayfieldDataDB.MOKUSEAS_TRACK_ID:
                return ref mokuSeasIslandInstantiators;
            case PlayfieldDataDB.MOKUPARADISE_TRACK_ID:
                return ref mokuParadiseIslandInstantiators;
            case PlayfieldDataDB.ONBOARDING_TRACK_ID:
                return ref newOnboardingIslandInstantiators;
            case PlayfieldDataDB.MOKUPREHISTORIC_TRACK_ID:
                return ref mokuPrehistoricIslandInstantiators;
            case PlayfieldDataDB.MOKUOUTBACK_TRACK_ID:
                return ref mokuOutbackIslandInstantiators;
            default:
                return ref islandInstantiators;
        }
    }

    private PrefabInstance MakeHolder(IslandInfo island)
    {
        var holder = Instantiate(Resources.Load<GameObject>("placeholder"), Transform);
        holder.Name = island.Name;
        holder.GetComponent<LazyAsset>()!.resourcePath = $"islands/{island.Name}";
        return holder.GetComponent<PrefabInstance>()!;
    }
}
