/// <summary>
/// What this device notes about the player who plays now: his paws, payments under way, notes he has read. Whoever else plays here has his own.
/// <see cref="IPlayerPrefsService"/> keeps what belongs to the device.
/// </summary>
public interface IOwnPrefsService : IPlayerPrefsService
{
    /// <summary>The player gets another account, and his notes go along.</summary>
    void TakeAlong();
}

/// <summary>Another player comes with new services. Until these are there, whatever is still put away belongs to the one who leaves.</summary>
public sealed class OwnPrefsService : PlayerPrefsService, IOwnPrefsService
{
    private readonly Dictionary<string, string> names = [];
    private string? player;

    public void TakeAlong()
    {
        if (player == null)
            return;
        Preferences.MoveAll($"{player}/", "");
        Save();
        names.Clear();
        player = null;
    }

    /// <summary>What was noted before anybody knew who plays goes to the first who asks for it.</summary>
    protected override string Find(string key)
    {
        player ??= PlayerData.GetPlayerData().userId is { Length: > 0 } known ? known : null;
        if (player == null)
            return key;
        if (names.TryGetValue(key, out var own))
            return own;
        names.Add(key, own = $"{player}/{key}");
        Preferences.Move(key, own);
        return own;
    }
}
