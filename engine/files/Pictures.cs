namespace Engine;

/// <summary>The built pictures as sprites, by name. Their sheets are read when one of them is first drawn, or ahead of time when asked.</summary>
public static class Pictures
{
    private static readonly List<PictureSet> Sets = [];
    private static string? opened;

    /// <summary>
    /// Reads the index and teaches <see cref="Resources"/> to find sprites. A program that starts again in the same process keeps its sheets, as
    /// its templates know them.
    /// </summary>
    public static void Open(string folder)
    {
        if (opened != folder)
        {
            opened = folder;
            Sets.Clear();
            Sets.Add(new PictureSet(PictureIndex.Load(folder), name => File.ReadAllBytes(Path.Combine(folder, name))));
        }
        Sets.RemoveRange(1, Sets.Count - 1);
        Resources.Provide(Find);
        Clip.FindSprite = Find;
    }

    /// <summary>The picture of a name, or null.</summary>
    public static Sprite? Find(string name)
    {
        foreach (var set in Sets)
            if (set.Find(name) is { } picture)
                return picture;
        return null;
    }

    /// <summary>More pictures; those that are there already keep their names.</summary>
    internal static void Add(PictureSet set) => Sets.Add(set);

    internal static void Remove(PictureSet set)
    {
        if (!Sets.Remove(set))
            return;
        foreach (var name in set.Names)
            Resources.Unload<Sprite>(name);
        set.Release();
    }
}
