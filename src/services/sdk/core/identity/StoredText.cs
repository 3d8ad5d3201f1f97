namespace Brontal;

/// <summary>A text that the SDK keeps for the next start.</summary>
internal sealed class StoredText(IMirandelPlayerPrefs prefs, string key)
{
    /// <summary>None when nothing is kept. An empty text is none.</summary>
    public string? Value
    {
        get;
        set
        {
            field = value;
            if (string.IsNullOrEmpty(value))
                prefs.DeleteKey(key);
            else
                prefs.SetString(key, value);
        }
    } = prefs.HasKey(key) ? prefs.GetString(key) : null;
}
