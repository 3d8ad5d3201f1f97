/// <summary>Holds the characters that the marker can be, each loaded when a map wants it.</summary>
public class PlayerMarkerCharacterSpawner : Component, IPlayerMarkerCharacterSpawner
{
    public PrefabInstanceThemeEntry[] characters = [];

    public void LoadAndShowCharacter(string characterId, Action<IPlayerMarkerCharacter>? onLoadedCallback)
    {
        if (characters.Length == 0)
        {
            HOKU.Error("Unable to get Player Marker Character PrefabInstance, themes.Length == 0 !!!!!", HOKU.Topic.MISC);
            return;
        }
        // Upper and lower case don't matter, and the first match wins.
        var entry = Array.Find(characters, entry => string.Equals(entry.ThemeID, characterId, StringComparison.OrdinalIgnoreCase));
        // Covers an unknown id as well as an entry without a placeholder. Nothing is loaded and
        // the callback isn't called, so whoever waits for the character needs a time limit.
        if (entry?.ThemedPrefabInstance is not { } placeholder || !placeholder.Exists())
        {
            HOKU.Error("Unable to get PlayerMarkerCharacterSpawner PrefabInstance for theme = info1, characters.Length = info2, using default!",
                HOKU.Topic.MISC, characterId, characters.Length.ToString(System.Globalization.CultureInfo.InvariantCulture));
            return;
        }
        // The callback travels through the static field of PlayerMarkerCharacter and comes back by
        // TellLoaded; a null character tells nobody.
        PlayerMarkerCharacter.LoadAndCall(placeholder, static character => character?.TellLoaded(), false, false, onLoadedCallback);
    }

    /// <summary>
    /// The loaded character is held statically, so this clears it whichever spawner loaded it.
    /// </summary>
    public void UnloadCharacter() => PlayerMarkerCharacter.Unload();
}
