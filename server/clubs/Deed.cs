namespace Server;

/// <summary>Something that somebody in a club did.</summary>
/// <param name="Kind">A word of the pastime that it belongs to. The voices know it by this word.</param>
/// <param name="Who">Empty for what happens by itself.</param>
/// <param name="Number">How much, or which.</param>
/// <param name="Whom">For whom it was done, or after whom.</param>
internal sealed record Deed(long Id, DateTimeOffset Time, string Kind, string Who, int Number, string Whom);
