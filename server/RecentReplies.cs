namespace Server;

/// <summary>
/// What was answered lately. When a reply hasn't reached the game it sends the same request again, under the same number: then it hears
/// what it missed, and nothing is done twice.
/// </summary>
internal sealed class RecentReplies
{
    private const int Most = 64;

    private readonly Queue<(string Key, Reply Reply)> replies = [];

    public Reply? Find(Call call) => KeyOf(call) is { } key ? replies.FirstOrDefault(one => one.Key == key).Reply : null;

    /// <summary>What failed is tried again in earnest.</summary>
    public void Keep(Call call, Reply reply)
    {
        if (reply.Status != 200 || KeyOf(call) is not { } key) return;
        replies.Enqueue((key, reply));
        if (replies.Count > Most) replies.Dequeue();
    }

    private static string? KeyOf(Call call) =>
        call.Request.Header("X-VEXO-RequestId") is { Length: > 0 } id ? $"{id} {call.Caller} {call.Request.Target}" : null;
}
