namespace Engine;

/// <summary>A member that a layer has borrowed: it knows where the member stood before, and gives it back there.</summary>
internal sealed class MovedMember(MemberBinding binding, bool isOwnSwitch)
{
    private Vector4 fadeFrom;
    private object? restAsset;
    private bool isTaken;

    public MemberBinding Binding => binding;

    public Vector4 Rest { get; private set; }

    public Vector4 FadeFrom => fadeFrom;

    /// <summary>The entry of a state that moved it last.</summary>
    public int Entry { get; set; }

    /// <summary>False if it was taken already.</summary>
    public bool Take()
    {
        if (isTaken)
            return false;
        isTaken = true;
        Rest = binding.Read();
        restAsset = binding.Asset;
        return true;
    }

    public void BeginFade() => fadeFrom = binding.Read();

    /// <summary>An object that has switched itself off stays off.</summary>
    public void GiveBack()
    {
        isTaken = false;
        if (isOwnSwitch)
            return;
        binding.Write(Rest);
        binding.Asset = restAsset;
    }

    /// <summary>True once it is back.</summary>
    public bool FadeBack(float share)
    {
        if (share >= 1)
            GiveBack();
        else if (binding.Blends)
            binding.Write(fadeFrom + (Rest - fadeFrom) * share);
        return share >= 1;
    }
}

/// <summary>How the numbers of a track go into the member that it moves.</summary>
internal readonly struct TrackTarget
{
    private readonly ClipTrack track;

    /// <summary>The first and the last number that are written; the others keep what code gives them.</summary>
    private readonly int first;
    private readonly int last;

    private TrackTarget(ClipTrack track, MovedMember member, int first, int last)
    {
        this.track = track;
        Member = member;
        this.first = first;
        this.last = last;
    }

    public MovedMember? Member { get; }

    /// <summary>One number scales both ways and turns in the plane; otherwise the first numbers are meant. None if they do not fit.</summary>
    public static TrackTarget Fit(ClipTrack track, MovedMember member)
    {
        var (given, has) = (track.Count, member.Binding.Count);
        if (track.Part >= 0)
            return given == 1 && track.Part < has ? new TrackTarget(track, member, track.Part, track.Part) : default;
        if (given == 1 && has > 1)
            return track.Member switch
            {
                "scale" => new TrackTarget(track, member, 0, 1),
                "rotation" => new TrackTarget(track, member, 2, 2),
                _ => default,
            };
        return given <= has && (given == 0) == (has == 0) ? new TrackTarget(track, member, 0, given - 1) : default;
    }

    /// <summary>Adds what the track has moved since its beginning.</summary>
    public void Add(float time, float weight)
    {
        var (value, moved) = (Member!.Binding.Read(), track.Sample(time) - track.Sample(0));
        for (var i = first; i <= last; i++)
            value[i] += moved[track.Count == 1 ? 0 : i] * weight;
        Member.Binding.Write(value);
    }

    public void Apply(float time, float share)
    {
        var binding = Member!.Binding;
        if (track.Count == 0)
        {
            binding.Asset = track.SampleSprite(time);
            return;
        }
        var sampled = track.Sample(time);
        var value = last - first + 1 == binding.Count ? default : binding.Read();
        for (var i = first; i <= last; i++)
        {
            var number = sampled[track.Count == 1 ? 0 : i];
            if (track.IsRelative)
                number = track.Multiplies ? number * Member.Rest[i] : number + Member.Rest[i];
            if (share < 1 && binding.Blends)
                number = Member.FadeFrom[i] + (number - Member.FadeFrom[i]) * share;
            value[i] = number;
        }
        binding.Write(value);
    }
}
