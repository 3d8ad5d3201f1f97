/*
 * Keeps the rating record as JSON text under one preferences key, where each Load builds a new
 * object and changes last only once Save is called.
 */
using System.Text.Json;
using Halcyra.Utils.Json;

/// <summary>What this computer knows of the player's ratings.</summary>
public sealed class RateLorvaneSavedData
{
    private const string RATE_APP_SAVED_DATA_PP_KEY = "LORVANE_RATE_APP_SAVED_DATA";

    public int numPrompts;
    public bool ratedApp;

    /// <summary>In whole hours since the year 1.</summary>
    public int lastPrompTime;

    /// <summary>
    /// Missing, empty or malformed text gives a new record with zeros, as does JSON that reads as
    /// null, so callers need no null check.
    /// </summary>
    public static RateLorvaneSavedData Load()
    {
        try
        {
            var text = Preferences.GetString(RATE_APP_SAVED_DATA_PP_KEY);
            return string.IsNullOrEmpty(text) ? new RateLorvaneSavedData() : JsonText.Read<RateLorvaneSavedData>(text) ?? new RateLorvaneSavedData();
        }
        catch (JsonException)
        {
            return new RateLorvaneSavedData();
        }
    }

    public void Save()
    {
        Preferences.SetString(RATE_APP_SAVED_DATA_PP_KEY, JsonText.Write(this));
        Preferences.Save();
    }
}
