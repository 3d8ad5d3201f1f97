/// <summary>What an answer to a change means.</summary>
internal static class FriendCenterAnswers
{
    private const string NoAnswer = "call_failed";

    /// <summary>Empty when the server agreed.</summary>
    public static string ErrorOf<T>(IEndpointResponse<T> reply) where T : lorvane.friend_center.Answer =>
        !reply.Success ? NoAnswer : reply.response is { } answer ? answer.error ?? "" : "unknown";

    /// <summary>A refusal is no fault and isn't logged.</summary>
    public static void LogFailure<T>(string request, string? playerId, IEndpointResponse<T> reply) where T : lorvane.friend_center.Answer
    {
        if (!reply.Success)
            HOKU.Error($"{request} failed for self", HOKU.Topic.FRIEND_CENTER, playerId, $"reason = {NoAnswer}");
        else if (reply.response == null)
            HOKU.Error($"{request} failed for self, reason = unknown", HOKU.Topic.FRIEND_CENTER, playerId);
    }
}
