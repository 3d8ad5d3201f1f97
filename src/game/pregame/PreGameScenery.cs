/// <summary>The level's own scenery behind the screen before it: a copy of what will lie behind its cards, in the same light.</summary>
public class PreGameScenery : Component
{
    private static readonly (string Part, LorvaneGetAways.TimeOfDay Light)[] Lights =
    [
        ("sky/day", LorvaneGetAways.TimeOfDay.day),
        ("sky/sunset", LorvaneGetAways.TimeOfDay.sunset),
        ("evening light", LorvaneGetAways.TimeOfDay.sunset),
        ("sky/night", LorvaneGetAways.TimeOfDay.night),
        ("night light", LorvaneGetAways.TimeOfDay.night),
        ("lights", LorvaneGetAways.TimeOfDay.night),
    ];

    /// <summary>Inactive, so that nothing in a copy wakes too early.</summary>
    public GameObject holder = null!;

    private (string? Place, LorvaneGetAways.TimeOfDay Light) shown;
    private GameObject? scenery;

    /// <summary>An island's picture, its scenery and its map share their name. Games of events lead to other islands than that of the map.</summary>
    private static string? PlaceOf(PlayfieldData? level)
    {
        var island = Array.Find(IslandManager.Inst.OrNull()?.islandInfos ?? [], island => island.decoId == level?.decoId)
            ?? IslandController.CurrentController.OrNull()?.IslandInfo;
        return island?.islandSprite is { } picture ? $"scenery/{Path.GetFileName(picture.Name)}" : null;
    }

    protected override void OnEnabled()
    {
        var level = Lorvane.Inst.OrNull()?.GetCurrentPlayfieldData();
        var wanted = (Place: PlaceOf(level), Light: level?.timeOfDay ?? default);
        if (shown == wanted)
            return;
        shown = wanted;
        holder.SetActive(false);
        if (scenery.Exists())
            Destroy(scenery);
        if (wanted.Place == null || Resources.Load<GameObject>(wanted.Place) is not { } template)
            return;
        scenery = Instantiate(template, holder.Transform);
        // The table's scenery answers to these, and there is one.
        foreach (var part in new[] { "SceneryChanger", "zuvSettings" })
            scenery.Transform.Find(part)!.GameObject.SetActive(false);
        foreach (var (part, light) in Lights)
            scenery.Transform.Find(part)!.GameObject.SetActive(light == wanted.Light);
        holder.SetActive(true);
    }
}
