/// <summary>
/// What this device notes about the player who plays now: his paws, payments under way, notes he has read. Whoever else plays here has his own.
/// <see cref="IPlayerPrefsService"/> keeps what belongs to the device.
/// </summary>
public interface IOwnPrefsService : IPlayerPrefsService;

public sealed class OwnPrefsService : PlayerPrefsService, IOwnPrefsService
{
    /// <summary>What was noted before anybody knew who plays goes to the first who asks for it.</summary>
    protected override string Find(string key)
    {
        if (PlayerData.GetPlayerData().userId is not { Length: > 0 } player)
            return key;
        var own = $"{player}/{key}";
        Preferences.Move(key, own);
        return own;
    }
}
