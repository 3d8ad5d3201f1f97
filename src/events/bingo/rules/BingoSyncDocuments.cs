/*
 * Keeps the state of a bingo event in sync fields: the event itself, the count of paid prizes, the
 * encoded board and the free daub meters. InitializeNewEvent and ResetEventData both go through
 * Begin, which sets the shared fields and then has the derived class clear its own through
 * ResetMeters. Both call Flush only after the fields are set. The one kind keeps a single number
 * as its meter, the other a string with one digit for each card and two flags for the additional
 * board.
 */
using System.Globalization;

/// <summary>The player's running bingo, whichever of the two it is.</summary>
public interface IBaseBingoSyncDataService : IHubEventSyncService
{
    void InitializeNewEvent(string eventId, string endTime, int expDuration);

    bool IsCurrentEventEligibleForProgression();

    string GetCurrentEvent();

    void CheckAndAddCurrentEventToCompletedList();

    string GetGuidForAnalytics(bool forceClear);

    void Flush();

    string GetCurrentEventEndTime { get; }

    int GetDynamicExpirationDuration { get; }

    /// <summary>As many prizes as were paid.</summary>
    int NextRewardIndex { get; set; }

    /// <summary>All cards with their cells; empty until a card is dealt.</summary>
    string? EncodedBingoBoard { get; set; }
}

public interface IBingoSyncDataService : IBaseBingoSyncDataService
{
    int FreeDaubMeterPoints { get; set; }
}

/// <summary>Several cards, each with a meter.</summary>
public interface IBingoV2SyncDataService : IBaseBingoSyncDataService
{
    int GetFreeDaubMeterPointsByIndex(int bingoCardIndex);

    void SaveFreeDaubMeterPointsByIndex(int points, int bingoCardIndex);

    void ResetFreeDaubMeterPoints();

    void ResetFreeDaubMeterPointsByIndex(int bingoCardIndex);

    bool AdditionalBingoBoardPurchased { get; set; }

    bool AdditionalBingoBoardRetroactiveDaubsApplied { get; set; }
}

/// <summary>What the server keeps of both kinds of bingo.</summary>
public abstract class BaseBingoSyncDataService : HubEventSyncNamespace, IBaseBingoSyncDataService
{
    /// <summary>
    /// Sent with the analytics of a new event; it can't be mistaken for a prize, as their indexes
    /// start at 0.
    /// </summary>
    private const int NoReward = -1;

    public SyncPrimitiveData<string> encodedBingoBoard = new();
    public SyncPrimitiveData<int> nextRewardIndex = new();

    /// <summary>
    /// Begin sets this to 0. The progression controllers use it as an index into the goals or
    /// formations, so raising it by one moves on to the next prize.
    /// </summary>
    public int NextRewardIndex
    {
        get => nextRewardIndex.Data;
        set => nextRewardIndex.Data = value;
    }

    public string? EncodedBingoBoard
    {
        get => encodedBingoBoard.Data;
        set => encodedBingoBoard.Data = value;
    }

    /// <summary>
    /// The event is stored, listed as activated and flushed before analytics hears of it.
    /// </summary>
    public void InitializeNewEvent(string eventId, string endTime, int expDuration)
    {
        Begin(eventId, endTime, expDuration);
        allActivatedEventsList.Add(new EventData(eventId));
        Flush();
        QuestAnalytics.SendSimpleSpawnEvent(eventId, "", GetGuidForAnalytics(false), NoReward);
    }

    /// <summary>
    /// Goes back to no event. Unlike InitializeNewEvent it also empties the board, and it leaves
    /// the list of activated events alone.
    /// </summary>
    public override void ResetEventData()
    {
        Begin("", "", 0);
        EncodedBingoBoard = "";
        Flush();
    }

    /// <summary>
    /// An event can still be the current one after its time is over, so both tests are needed.
    /// </summary>
    public bool IsCurrentEventEligibleForProgression() => HasCurrentActiveEvent() && !HasCurrentEventExpired();

    public string GetCurrentEvent() => GetCurrentEventId ?? "";

    /// <summary>
    /// Called by Begin for a new event and for a reset. A derived class has to clear here whatever
    /// must not pass from one event to the next.
    /// </summary>
    protected abstract void ResetMeters();

    private void Begin(string eventId, string endTime, int expDuration)
    {
        (currentEventId.Data, eventEndTime.Data, dynamicExpirationDuration.Data, NextRewardIndex) = (eventId, endTime, expDuration, 0);
        ResetMeters();
    }

    /// <summary>An event that was begun.</summary>
    public sealed class EventData : StreakSyncData
    {
        public EventData()
        {
        }

        public EventData(string eventId) : base(eventId)
        {
        }
    }
}

public sealed class BingoSyncDataService : BaseBingoSyncDataService, IBingoSyncDataService
{
    private static BingoSyncDataService? inst;

    public SyncPrimitiveData<int> freeDaubMeterPoints = new();

    /// <summary>
    /// The field goes in by reference, so that Loaded can fill it.
    /// </summary>
    public static BingoSyncDataService Inst => Loaded(ref inst);

    public int FreeDaubMeterPoints
    {
        get => freeDaubMeterPoints.Data;
        set => freeDaubMeterPoints.Data = value;
    }

    protected override void ResetMeters() => FreeDaubMeterPoints = 0;
}

public sealed class BingoV2SyncDataService : BaseBingoSyncDataService, IBingoV2SyncDataService
{
    private static BingoV2SyncDataService? inst;

    /// <summary>A digit for each card.</summary>
    public SyncPrimitiveData<string> encodedFreeDaubMeterPoints = new();
    public SyncPrimitiveData<bool> additionalBingoBoardPurchased = new();
    public SyncPrimitiveData<bool> additionalBingoBoardRetroactiveDaubsApplied = new();

    public static BingoV2SyncDataService Inst => Loaded(ref inst);

    public bool AdditionalBingoBoardPurchased
    {
        get => additionalBingoBoardPurchased.Data;
        set => additionalBingoBoardPurchased.Data = value;
    }

    public bool AdditionalBingoBoardRetroactiveDaubsApplied
    {
        get => additionalBingoBoardRetroactiveDaubsApplied.Data;
        set => additionalBingoBoardRetroactiveDaubsApplied.Data = value;
    }

    /// <summary>
    /// Nothing stored counts as no digits, which spares the methods below a test for null.
    /// </summary>
    private string Digits => encodedFreeDaubMeterPoints.Data ?? "";

    /// <summary>
    /// Subtracting '0' turns the digit into its number: with "30", card 0 has 3 points and card 1
    /// has 0. A card past the end has no digit yet and gives 0, too.
    /// </summary>
    public int GetFreeDaubMeterPointsByIndex(int bingoCardIndex) => bingoCardIndex < Digits.Length ? Digits[bingoCardIndex] - '0' : 0;

    /// <summary>
    /// Points must lie between 0 and 9, because a card has one character and only the first one of
    /// the number is kept.
    /// </summary>
    public void SaveFreeDaubMeterPointsByIndex(int points, int bingoCardIndex)
    {
        // Cards without a digit before this one are filled with zeros, and a longer string keeps
        // its length. Saving 2 for card 2 into "3" first gives "300", then "302".
        var digits = Digits.PadRight(bingoCardIndex + 1, '0').ToCharArray();
        digits[bingoCardIndex] = points.ToString(CultureInfo.InvariantCulture)[0];
        encodedFreeDaubMeterPoints.Data = new string(digits);
    }

    /// <summary>
    /// Without digits every card reads as 0, so the number of cards needn't be known.
    /// </summary>
    public void ResetFreeDaubMeterPoints() => encodedFreeDaubMeterPoints.Data = "";

    /// <summary>
    /// A card without a digit already reads as 0, so the string isn't made longer for it.
    /// </summary>
    public void ResetFreeDaubMeterPointsByIndex(int bingoCardIndex)
    {
        if (bingoCardIndex < Digits.Length)
            SaveFreeDaubMeterPointsByIndex(0, bingoCardIndex);
    }

    /// <summary>
    /// The purchase and its later stamps belong to one event, so both flags fall together with the
    /// meters.
    /// </summary>
    protected override void ResetMeters()
    {
        ResetFreeDaubMeterPoints();
        AdditionalBingoBoardPurchased = AdditionalBingoBoardRetroactiveDaubsApplied = false;
    }
}
