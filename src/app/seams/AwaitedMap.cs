/// <summary>Stands on the beach while there is no map: says that the game is there as soon as it is launched.</summary>
[NotBuilt("the map of the islands")]
public sealed class AwaitedMap : Component
{
    protected override void OnCreated()
    {
        IslandController.CurrentController = GameObject.AddComponent<IslandController>();
        if (Lorvane.Inst.Exists())
            Lorvane.Inst.introDone = true;
    }

    protected override void OnDestroyed() => IslandController.CurrentController = null;
}
