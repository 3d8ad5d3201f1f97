/// <summary>Sends an animal through the scenery now and then, as long as the player has time to see it.</summary>
public abstract class CritterSpawner<T> : Component where T : Critter
{
    public Spawner? spawner;
    public long tokens = 10;

    protected abstract GameObject[] Animals { get; }

    public void Spawn()
    {
        if (Lorvane.Inst.OrNull() is not { isPlayingGame: true, IsGamePaused: false, currentResultsTime: > 0 } || !spawner.Exists() || Animals.Length == 0)
            return;
        var animal = Animals[Chance.Range(0, Animals.Length)];
        if (!animal.Exists())
            return;
        if (animal.GetComponentInChildren<T>(true) is { } critter)
            Prepare(critter);
        spawner.prefab = animal;
        spawner.Spawn();
    }

    protected virtual void Prepare(T critter) => critter.tokens = tokens;
}
