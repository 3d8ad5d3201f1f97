/// <summary>In games of the club's season a point lies on each part of the streak meter. Whoever fills the part gets it.</summary>
public class ClubSeasonalEventStreakMeterView : Component
{
    private const string METER_ANTICIPATE_ANIM = "meterCoin_cse_anticipate";
    private const string SOCKET_ANTICIPATE_ANIM = "cse_socket_pulse";
    private const string NO_ANIM = "empty";
    private const int VALUE_PER_STREAK_SEGMENT = 5;
    private const int MAX_STREAK_VALUE = 15;

    public GameObject? socketObjectTemplate;

    /// <summary>A place for each part of the meter.</summary>
    public Transform[] ObjectLocators = [];
    public Image[] DefaultImagesToDisable = [];

    private GameObject[] _streakMeterObjects = [];

    /// <summary>What was filled once needn't be waited for again.</summary>
    private int _maxStreakValueThisGame;

    /// <summary>The one that pulses, also after the streak has broken.</summary>
    private int _awaitedSocket;

    public GameObject? GetStreakMeterObject(int index) => _streakMeterObjects.ElementAtOrDefault(index);

    public void GameStarted()
    {
        _maxStreakValueThisGame = 0;
        _streakMeterObjects = Array.ConvertAll(ObjectLocators, place => Instantiate(socketObjectTemplate!, place));
        foreach (var image in DefaultImagesToDisable)
            image.Enabled = false;
    }

    public void CleanUpStreakMeterObjects()
    {
        _streakMeterObjects = [];
        foreach (var place in ObjectLocators)
            place.DestroyChildren();
    }

    /// <summary>The next card may fill a part, with the booster also the one after it.</summary>
    public void StreakChanged(int newStreakValue, bool isStreakBoosterActive, IStreakMeterHUD streakMeter)
    {
        if (newStreakValue > MAX_STREAK_VALUE)
            return;
        var isNear = newStreakValue >= _maxStreakValueThisGame && ((newStreakValue + 1) % VALUE_PER_STREAK_SEGMENT == 0
            || isStreakBoosterActive && (newStreakValue + 2) % VALUE_PER_STREAK_SEGMENT == 0);
        streakMeter.PlayAnimationOnStreakMeter(isNear ? METER_ANTICIPATE_ANIM : NO_ANIM);
        var socket = newStreakValue / VALUE_PER_STREAK_SEGMENT;
        if (socket < _awaitedSocket)
            streakMeter.PlayAnimationOnSocket(_awaitedSocket, NO_ANIM);
        if (newStreakValue < MAX_STREAK_VALUE)
            streakMeter.PlayAnimationOnSocket(socket, isNear ? SOCKET_ANTICIPATE_ANIM : NO_ANIM);
        _awaitedSocket = isNear ? socket : 0;
        _maxStreakValueThisGame = Math.Max(_maxStreakValueThisGame, newStreakValue);
    }

    public void StreakBoosterActivated(int curStreakValue, IStreakMeterHUD streakMeter) => StreakChanged(curStreakValue, true, streakMeter);
}
