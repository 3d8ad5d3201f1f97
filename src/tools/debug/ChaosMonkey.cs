namespace ChaosMonkey;

public enum Trigger
{
    Off,
    Random,
    Always,
}

/// <summary>The kinds of trouble; <see cref="Any"/> stands for each of them.</summary>
public enum TriggerTypes
{
    Any,
    Excption,
    Delay,
    Custom,
}

/// <summary>The places that ask for trouble. <see cref="All"/> is one like the others, and stands for none of them.</summary>
public enum Categories
{
    All,
    ClubEntry,
    Network,
}

public interface IChaosMonkey
{
    void TurnOn(Trigger trigger, TriggerTypes[]? types, Categories[] categories);

    void TurnOff();

    bool IsOff();

    void ChangeTrigger(Trigger trigger);

    /// <summary>How many seconds the caller should dawdle.</summary>
    float MayTriggerChaos(Categories categoryRequested, float minDelay, float maxDelay);

    void MayTriggerChaos(Categories categoryRequested, Action customAction);

    /// <exception cref="ChaosMonkeyException">It struck.</exception>
    void MayTriggerChaos(Categories categoryRequested);
}

/// <summary>Causes faults where the code asks for them, to see how the game bears them.</summary>
public sealed class ChaosMonkey : IChaosMonkey
{
    private const int randomTriggerPercentage = 20;

    private Trigger trigger;
    private Categories[]? categories;
    private TriggerTypes[]? triggerTypes;

    public void TurnOn(Trigger trigger, TriggerTypes[]? types, Categories[] categories)
    {
        if (!IsOff())
        {
            HOKU.Error("ChaosMonkey cannot be turned on when it already is on", HOKU.Topic.MISC);
            return;
        }
        (this.trigger, triggerTypes, this.categories) = (trigger, types, categories);
    }

    public void TurnOff() => (trigger, categories) = (Trigger.Off, null);

    public bool IsOff() => trigger == Trigger.Off;

    public void ChangeTrigger(Trigger trigger) => this.trigger = trigger;

    public float MayTriggerChaos(Categories categoryRequested, float minDelay = 1, float maxDelay = 60)
    {
        if (!Strikes(categoryRequested, TriggerTypes.Delay))
            return 0;
        float delay = Chance.Range(minDelay < maxDelay ? (int)minDelay : 0, (int)maxDelay);
        HOKU.Warn($"The ChaosMonkey has struck!  Adding a delay of:{delay}, for Category:{categoryRequested}");
        return delay;
    }

    public void MayTriggerChaos(Categories categoryRequested, Action customAction)
    {
        if (!Strikes(categoryRequested, TriggerTypes.Custom))
            return;
        HOKU.Warn($"The ChaosMonkey has struck!  Running custom Chaos code for Category:{categoryRequested}");
        customAction();
    }

    public void MayTriggerChaos(Categories categoryRequested)
    {
        if (Strikes(categoryRequested, TriggerTypes.Excption))
            throw new ChaosMonkeyException($"The ChaosMonkey has struck!  Category:{categoryRequested}");
    }

    public override string ToString() =>
        $"Trigger:{trigger}{List("Categories", categories)}{List("TriggerTypes", triggerTypes)}";

    private static string List<T>(string name, T[]? values) =>
        values == null ? $" | No {name}" : $" | {name}:{string.Concat(values.Select(static value => $"{value},"))}";

    /// <summary>A place that is listed twice is drawn for twice, and the last draw counts.</summary>
    private bool Strikes(Categories asked, TriggerTypes kind)
    {
        if (IsOff())
            return false;
        var strikes = false;
        foreach (var category in categories ?? [])
            if (category == asked)
                strikes = trigger == Trigger.Always || Chance.Range(1, 101) <= randomTriggerPercentage;
        return strikes && Array.Exists(triggerTypes ?? [], type => type == TriggerTypes.Any || type == kind);
    }
}
