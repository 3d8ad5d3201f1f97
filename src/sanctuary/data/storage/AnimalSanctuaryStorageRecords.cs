/// <summary>Decorations on their way to the backend, by the text of their reward.</summary>
public class AnimalSanctuaryDecosEarnedStorage
{
    public Dictionary<string, EarnedDeco> decos = [];

    public void Add(string decoString, string? sanctuaryId, string? habitatId, string? slotId, string? decoId) =>
        decos[decoString] = new EarnedDeco { sanctuaryId = sanctuaryId, habitatId = habitatId, slotId = slotId, decoId = decoId };

    public void Remove(string decoString) => decos.Remove(decoString);

    public class EarnedDeco
    {
        public string? sanctuaryId;
        public string? habitatId;
        public string? slotId;
        public string? decoId;
    }
}

/// <summary>Items on their way to the backend.</summary>
public class AnimalSanctuaryInventoryEarnedStorage
{
    /// <summary>What no request has taken along yet, by where it was earned.</summary>
    public Dictionary<string, Dictionary<string, int>> deltasBySource = [];

    /// <summary>By the id of their request. They keep it until the backend has answered, so that nothing counts twice.</summary>
    public Dictionary<string, Post> posts = [];

    public bool IsEmpty => deltasBySource.Count == 0 && posts.Count == 0;

    public void Add(string? source, string itemId, int amount)
    {
        if (!deltasBySource.TryGetValue(source ?? "", out var deltas))
            deltasBySource.Add(source ?? "", deltas = []);
        deltas[itemId] = deltas.GetValueOrDefault(itemId) + amount;
    }

    public void MakePosts()
    {
        foreach (var (source, deltas) in deltasBySource)
            posts.Add(Guid.NewGuid().ToString(), new Post { source = source, deltas = deltas });
        deltasBySource.Clear();
    }

    public class Post
    {
        public string source = "";
        public Dictionary<string, int> deltas = [];
    }
}

/// <summary>What the player last saw.</summary>
public class AnimalSanctuaryGeneralStorage
{
    public int xpEarned;

    /// <summary>In the habitat that was entered last. Older records know no other.</summary>
    public int lastSeenHabitatLevel;

    /// <summary>By the type of the habitat.</summary>
    public Dictionary<string, int> seenHabitatLevels = [];

    public void StoreXp(int xp) => xpEarned = xp;

    public void StoreSeenHabitatLevel(string habitatType, int level) => lastSeenHabitatLevel = seenHabitatLevels[habitatType] = level;

    public int LastHabitatLevel(string habitatType) =>
        seenHabitatLevels.Count == 0 ? lastSeenHabitatLevel : seenHabitatLevels.GetValueOrDefault(habitatType);
}
