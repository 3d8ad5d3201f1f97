using System.Collections.Concurrent;

namespace Engine;

/// <summary>Reads particle effects; the format is described beside the files.</summary>
public static class EffectFile
{
    private static readonly ConcurrentDictionary<string, ParticleEffect> Known = new();

    /// <summary>The shared original of an effect, read from its file the first time.</summary>
    public static ParticleEffect Load(string name) => Known.GetOrAdd(name, static name => Read(name, Resources.ReadText($"effects/{name}.xml")));

    /// <summary>Reads an effect from a text and makes it known by its name.</summary>
    public static ParticleEffect Parse(string name, string text) => Known[name] = Read(name, text);

    private static ParticleEffect Read(string name, string text)
    {
        var root = DataElement.Parse($"effects/{name}.xml", text, "effect");
        var effect = new ParticleEffect
        {
            Name = name,
            Duration = root.Number("duration", 1),
            Delay = root.Number("delay", 0),
            Loops = root.Flag("loop"),
            MaxParticles = (int)root.Number("max", 500),
            InWorld = root.Flag("world", true),
            UsesRealTime = root.Flag("realTime"),
            Glows = root.Flag("glow"),
            Pictures = List(root.Text("pictures")),
            Seed = (uint)root.Number("seed", 0),
            Rate = root.Number("rate", 0),
        };
        if (effect.Duration <= 0)
            throw root.Error("an effect needs a duration");
        var bursts = new List<Burst>();
        foreach (var child in root.Children("burst", "shape", "start", "forces", "life"))
        {
            switch (child.Name)
            {
                case "burst": bursts.Add(ReadBurst(child)); break;
                case "shape": ReadShape(child, effect); break;
                case "start": ReadStart(child, effect); break;
                case "forces": ReadForces(child, effect); break;
                default: ReadLife(child, effect); break;
            }
            child.End();
        }
        effect.Bursts = [.. bursts];
        return effect;
    }

    private static Burst ReadBurst(DataElement source) =>
        new(source.Number("at", 0), Range(source, "count", 10), (int)source.Number("cycles", 1), source.Number("every", 0.1f));

    private static void ReadShape(DataElement source, ParticleEffect effect)
    {
        effect.Shape = source.Choice("kind", EmissionShape.Point);
        effect.Radius = source.Number("radius", 0);
        effect.Area = new Vector2(source.Number("width", 0), source.Number("height", 0));
        effect.Angle = source.Number("angle", 0);
    }

    private static void ReadStart(DataElement source, ParticleEffect effect)
    {
        effect.Life = Range(source, "life", effect.Life);
        effect.Speed = Range(source, "speed", effect.Speed);
        effect.Size = Range(source, "size", effect.Size);
        effect.Rotation = Range(source, "rotation", effect.Rotation);
        effect.Spin = Range(source, "spin", effect.Spin);
        if (List(source.Text("colors")) is { Length: > 0 } colors)
            effect.Colors = [.. colors.Select(text => Color.TryParse(text, out var color) ? color : throw source.Error($"'{text}' is no colour"))];
    }

    private static void ReadForces(DataElement source, ParticleEffect effect)
    {
        effect.Gravity = source.Number("gravity", 0);
        effect.Drag = source.Number("drag", 0);
        effect.Force = new Vector3(source.Number("x", 0), source.Number("y", 0));
    }

    private static void ReadLife(DataElement source, ParticleEffect effect)
    {
        effect.SizeOverLife = Table("size", 1);
        effect.AlphaOverLife = Table("alpha", 1);
        effect.SpeedOverLife = Table("speed", 1);
        effect.SpinOverLife = Table("spin", 1);
        effect.ColorOverLife = Table("color", 3);

        OverLife? Table(string name, int numbers)
        {
            if (source.Text(name) is not { } text)
                return null;
            var keys = TrackReader.ReadKeys(source, text, Eases.Linear, out var count);
            return count == numbers ? new OverLife(new ClipTrack { Keys = keys }) : throw source.Error($"'{name}' wants {numbers} numbers a key");
        }
    }

    /// <summary>"2", or "2..5" for anything between.</summary>
    private static Between Range(DataElement source, string name, Between otherwise)
    {
        if (source.Text(name) is not { } text)
            return otherwise;
        var middle = text.IndexOf("..", StringComparison.Ordinal);
        return middle < 0 ? source.Number(text) : new Between(source.Number(text.AsSpan(0, middle)), source.Number(text.AsSpan(middle + 2)));
    }

    private static string[] List(string? text) => text?.Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries) ?? [];
}
