using System.Text.RegularExpressions;

/// <summary>Sentences that scripts of the live configuration may ask instead of code. There is one.</summary>
public static partial class LiveOpsDSL
{
    private const string Mark = "[DSL] ";

    /// <summary>Null for what is no such sentence, or fails.</summary>
    public static object? ExcuteDSLCommand(string command)
    {
        if (command.StartsWith(Mark, StringComparison.Ordinal))
            command = command.Replace(Mark, "");
        return CommandA().Match(command) is { Success: true } match ? ExecuteCommandA(match.Groups[1].Value) : null;
    }

    [GeneratedRegex("^Hazard (.*) activated and booster not used$")]
    private static partial Regex CommandA();

    private static object? ExecuteCommandA(string hazard)
    {
        try
        {
            var isShark = hazard.Equals("HazardShark", StringComparison.OrdinalIgnoreCase) || hazard.Equals("Shark", StringComparison.OrdinalIgnoreCase);
            var lastGame = Locator.Inst.GetRequiredService<ILastGameHazardDataService>();
            return lastGame.HazardWasActivated(isShark ? "HazardShark" : hazard) && !lastGame.BoosterWasActivated(isShark ? "Hook" : "");
        }
        catch (Exception exception)
        {
            HOKU.Error_DEPRECATED(exception);
            return null;
        }
    }
}
