namespace Engine;

public enum ClipBlend
{
    /// <summary>Takes its share of the values.</summary>
    Blend,

    /// <summary>Adds what it has moved since its beginning.</summary>
    Additive,
}

/// <summary>
/// Shows several clips at a time, each by its weight; those of a higher layer cover the lower ones. It knows no time of its own: whoever uses
/// it says which moment of each clip shows.
/// </summary>
public sealed class ClipMixer : Component
{
    private readonly List<MixedClip> clips = [];
    private readonly Dictionary<(string Path, string? Component, string Member), MovedMember?> members = [];

    /// <summary>For those who look a clip up by an object.</summary>
    public Clip? Clip;

    public IReadOnlyList<MixedClip> Clips => clips;

    public MixedClip? Find(string name) => clips.Find(clip => clip.Name == name);

    public MixedClip Add(Clip clip, string name)
    {
        var added = new MixedClip(clip, name);
        clips.Add(added);
        return added;
    }

    public void Remove(MixedClip clip) => clips.Remove(clip);

    public void Clear() => clips.Clear();

    protected internal override void OnLateStep()
    {
        foreach (var clip in clips)
            if (clip.IsShown)
                foreach (var target in clip.Targets ??= [.. clip.Clip.Tracks.Select(track => Bind(track, clip.Root)).OfType<TrackTarget>()])
                    target.Member!.Binding.Write(target.Member.Rest);
        for (var layer = 0; layer <= (clips.Count == 0 ? -1 : clips.Max(static clip => clip.Layer)); layer++)
            Show(layer);
    }

    /// <summary>Each clip covers as much of those before it that in the end all have their shares.</summary>
    private void Show(int layer)
    {
        var rest = 1f;
        foreach (var clip in clips)
            if (clip.IsShown && clip.Layer == layer && clip.Blend == ClipBlend.Blend)
                rest -= clip.Weight;
        rest = MathF.Max(0, rest);
        foreach (var clip in clips)
        {
            if (!clip.IsShown || clip.Layer != layer)
                continue;
            if (clip.Blend == ClipBlend.Blend)
                rest += clip.Weight;
            foreach (var target in clip.Targets!)
                if (clip.Blend == ClipBlend.Additive)
                    target.Add(clip.Time, clip.Weight);
                else
                {
                    target.Member!.BeginFade();
                    target.Apply(clip.Time, MathF.Min(1, clip.Weight / rest));
                }
        }
    }

    private TrackTarget? Bind(ClipTrack track, Transform? root)
    {
        var owner = track.Path == "" ? Transform : Transform.Find(track.Path);
        if (!owner.Exists() || root.Exists() && owner != root && !owner.IsChildOf(root))
            return null;
        var key = (track.Path, track.Component, track.Member);
        if (!members.TryGetValue(key, out var member))
        {
            var binding = MemberBinding.Find(owner.GameObject, track.Member, track.Component);
            members.Add(key, member = binding == null ? null : new MovedMember(binding, false));
            member?.Take();
        }
        return member != null && TrackTarget.Fit(track, member) is { Member: not null } target ? target : null;
    }
}

/// <summary>One clip in a <see cref="ClipMixer"/>.</summary>
public sealed class MixedClip
{
    internal MixedClip(Clip clip, string name) => (Clip, Name) = (clip, name);

    public Clip Clip { get; }

    public string Name { get; }

    public bool IsEnabled { get; set; }

    public float Weight { get; set; }

    /// <summary>The moment that shows, in seconds.</summary>
    public float Time { get; set; }

    public int Layer { get; set; }

    public ClipBlend Blend { get; set; }

    /// <summary>Only this object and those below it are moved.</summary>
    public Transform? Root { get; set; }

    internal TrackTarget[]? Targets { get; set; }

    internal bool IsShown => IsEnabled && Weight > 0;
}
