/// <summary>Which notes the player has read, kept on this device for each player. Whoever edits a note makes it new again.</summary>
public static class SeenNotes
{
    private const string List = "lastSeenBulletins";
    private const char Separator = ',';

    static SeenNotes() => FrameSystems.AddReset(static () => WereRead = null);

    /// <summary>The notes were looked at.</summary>
    public static event Action? WereRead;

    private static IOwnPrefsService Prefs => Services.Of<IOwnPrefsService>();

    public static bool HasNews(ClubModel club) => FirstNew(club) != null;

    public static ClubBulletinModel? FirstNew(ClubModel club) => NotesOf(club).Except(Read(club)).FirstOrDefault();

    /// <summary>All of the club's notes have been read. What was known of others is forgotten.</summary>
    public static void Remember(ClubModel club)
    {
        var notes = NotesOf(club);
        string[] keys = [.. notes.Select(static note => note.GetKey())];
        foreach (var forgotten in Keys().Except(keys))
            Prefs.DeleteKey(forgotten);
        foreach (var note in notes)
            Prefs.SetString(note.GetKey(), note.GetLastChangeTimeString() ?? "");
        Prefs.SetString(List, string.Join(Separator, keys));
        Prefs.Save();
        WereRead?.Invoke();
    }

    private static List<ClubBulletinModel> Read(ClubModel club)
    {
        var keys = Keys();
        return NotesOf(club).FindAll(note => keys.Contains(note.GetKey())
            && ClubBulletinModel.GetDateTimeFromString(Prefs.GetString(note.GetKey())) >= note.GetLastChangeDateTime());
    }

    private static List<ClubBulletinModel> NotesOf(ClubModel club) => [.. club.adminBulletins ?? [], .. club.clubBulletins ?? []];

    private static string[] Keys() => Prefs.GetString(List).Split(Separator, StringSplitOptions.RemoveEmptyEntries);
}
