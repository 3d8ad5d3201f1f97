using System.Text.RegularExpressions;

public static partial class HOKU
{
    /// <summary>The topic of a written line, or what else stands in its first square brackets; "NONE" without any.</summary>
    public static string ExtractTag(string logMessage)
    {
        if (FirstBrackets().Match(logMessage) is not { Success: true } brackets)
            return nameof(Topic.NONE);
        var inner = brackets.Groups[1].Value;
        if (!inner.StartsWith("HOKU ", StringComparison.Ordinal))
            return inner;
        return BetweenBlanks().Match(inner) is { Success: true } topic ? topic.Groups[1].Value : nameof(Topic.NONE);
    }

    /// <summary>The details that follow the message.</summary>
    public static List<string> TryExtractLogInfos(string logMessage) =>
        [.. DoubleBrackets().Matches(logMessage).Select(static match => match.Groups[1].Value)];

    public static string RemoveLogInfos(string logMessage) =>
        logMessage.IndexOf("[[", StringComparison.Ordinal) is > 0 and var start ? logMessage[..start] : logMessage;

    [GeneratedRegex(@"\[(.*?)\]")]
    private static partial Regex FirstBrackets();

    [GeneratedRegex(" (.*) ")]
    private static partial Regex BetweenBlanks();

    [GeneratedRegex(@"\[\[(.*?)\]\]")]
    private static partial Regex DoubleBrackets();
}
