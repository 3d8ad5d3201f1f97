namespace Server;

/// <summary>What kind of person somebody is in the chat, and how he types. It never changes.</summary>
internal sealed record Temper(string Name, string Smile)
{
    private const double Careless = 0.2, Careful = 0.7, Smiling = 0.2;

    internal static readonly IReadOnlyList<Temper> All =
    [
        new("warm", ":)"), new("dry", ""), new("excited", ":D"), new("busy", ""), new("motherly", ":)"), new("competitive", ";)"), new("shy", ":)"),
        new("joking", ";)"), new("grumpy", ""), new("plain", ""),
    ];

    public static Temper Of(Person person) => Dice.Pick(All, "temper", person.Number);

    /// <summary>Somebody's line as he types it: some never use capitals, others end each sentence with a full stop.</summary>
    public static string Type(Person who, string text, Chat.Line line)
    {
        var (temper, care) = (Of(who), who.Trait("typing"));
        if (care < Careless || temper.Name == "shy") text = text.ToLowerInvariant();
        var isGlad = text[^1] is not ('?' or ')') && Topic.Of(line.Deed).Mood != Topic.Sad;
        if (isGlad && temper.Smile != "" && Dice.Roll("smile", who.Number, line.Id) < Smiling) return $"{text} {temper.Smile}";
        return care > Careful && char.IsLetterOrDigit(text[^1]) ? text + "." : text;
    }
}
