using System.Text.RegularExpressions;

namespace Brontal;

/// <summary>In which language the game speaks, and for which country, as en_US.</summary>
public sealed partial class GameLocaleProvider
{
    public event Action<string>? OnGameLocaleChanged;

    /// <summary>None until the game has told it.</summary>
    public string? GameLocale { get; private set; }

    public void GameLocaleChanged(string? gameLocale)
    {
        if (gameLocale == null || !Pattern().IsMatch(gameLocale))
        {
            ZBLogger.LogError($"The game locale {gameLocale} is not a valid ISO/IEC 15897");
            return;
        }
        GameLocale = gameLocale;
        OnGameLocaleChanged?.Invoke(gameLocale);
    }

    [GeneratedRegex(@"^\w{2}_\w{2}\z")]
    private static partial Regex Pattern();
}
