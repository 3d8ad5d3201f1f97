namespace Engine;

/// <summary>Components that work every frame, in the order in which they joined. They may join and leave during a pass.</summary>
internal sealed class FrameList<T>(Action<T> work) where T : Component
{
    private readonly List<T?> members = [];
    private bool hasGaps;

    public void Add(T member) => members.Add(member);

    public void Remove(T member)
    {
        var place = members.IndexOf(member);
        if (place < 0)
            return;
        members[place] = null;
        hasGaps = true;
    }

    public void Run()
    {
        if (hasGaps)
            members.RemoveAll(static member => member == null);
        hasGaps = false;
        for (int i = 0, count = members.Count; i < count; i++)
            if (members[i] is { IsDestroyed: false } member)
                try
                {
                    work(member);
                }
                catch (Exception exception)
                {
                    Log.Exception(exception, member);
                }
    }

    public void Clear() => members.Clear();
}
