/// <summary>
/// Collects the fields of one UIEvent through chained calls and hands over the finished event in
/// Build. Each setter writes straight into the event that the builder holds and returns the same
/// builder, so setters can come in any order and a repeated one overwrites the earlier value. Build
/// checks the action, gives out the held event and starts an empty one, so one builder can make
/// several events in turn.
/// </summary>
public interface IUIEventBuilder
{
    IUIEventBuilder action(string? value);

    IUIEventBuilder value_varchar2(string? value);

    IUIEventBuilder value_varchar3(string? value);

    IUIEventBuilder value_varchar4(string? value);

    IUIEventBuilder value_varchar5(string? value);

    IUIEventBuilder value_varchar6(string? value);

    IUIEventBuilder attr36(string? value);

    IUIEventBuilder attr37(string? value);

    IUIEventBuilder attr38(string? value);

    IUIEventBuilder attr39(string? value);

    IUIEventBuilder attr40(string? value);

    IUIEventBuilder attr41(string? value);

    IUIEventBuilder attr42(string? value);

    IUIEventBuilder attr43(string? value);

    IUIEventBuilder attr44(string? value);

    IUIEventBuilder location(string? value);

    IUIEventBuilder value_int(int value);

    IUIEventBuilder value_int2(int value);

    UIEvent Build();
}

/// <summary>Fills an event field by field. An event needs an action.</summary>
public class UIEventBuilder : IUIEventBuilder
{
    /// <summary>
    /// Not readonly, because Build puts a fresh event here after giving the old one out.
    /// </summary>
    private UIEvent uiEvent = new();

    /// <summary>
    /// Null or empty is accepted at this point and refused only in Build.
    /// </summary>
    public IUIEventBuilder action(string? value) => With(() => uiEvent.action = value);

    public IUIEventBuilder value_varchar2(string? value) => With(() => uiEvent.value_varchar2 = value);

    public IUIEventBuilder value_varchar3(string? value) => With(() => uiEvent.value_varchar3 = value);

    public IUIEventBuilder value_varchar4(string? value) => With(() => uiEvent.value_varchar4 = value);

    public IUIEventBuilder value_varchar5(string? value) => With(() => uiEvent.value_varchar5 = value);

    public IUIEventBuilder value_varchar6(string? value) => With(() => uiEvent.value_varchar6 = value);

    public IUIEventBuilder attr36(string? value) => With(() => uiEvent.attr36 = value);

    public IUIEventBuilder attr37(string? value) => With(() => uiEvent.attr37 = value);

    public IUIEventBuilder attr38(string? value) => With(() => uiEvent.attr38 = value);

    public IUIEventBuilder attr39(string? value) => With(() => uiEvent.attr39 = value);

    public IUIEventBuilder attr40(string? value) => With(() => uiEvent.attr40 = value);

    public IUIEventBuilder attr41(string? value) => With(() => uiEvent.attr41 = value);

    public IUIEventBuilder attr42(string? value) => With(() => uiEvent.attr42 = value);

    public IUIEventBuilder attr43(string? value) => With(() => uiEvent.attr43 = value);

    public IUIEventBuilder attr44(string? value) => With(() => uiEvent.attr44 = value);

    public IUIEventBuilder location(string? value) => With(() => uiEvent.location = value);

    public IUIEventBuilder value_int(int value) => With(() => uiEvent.value_int = value);

    public IUIEventBuilder value_int2(int value) => With(() => uiEvent.value_int2 = value);

    public UIEvent Build()
    {
        // The check comes before the swap, so after the exception the builder still holds its
        // other fields, and the caller can set an action and call Build again.
        if (string.IsNullOrEmpty(uiEvent.action))
            throw new ArgumentNullException("action can not be null or empty");
        // The caller gets the held object itself, not a copy. Replacing the field keeps later
        // setter calls from changing an event already given out.
        var built = uiEvent;
        uiEvent = new UIEvent();
        return built;
    }

    /// <summary>
    /// Runs the assignment at once and returns this, which lets each setter be a single expression.
    /// </summary>
    private UIEventBuilder With(Action set)
    {
        set();
        return this;
    }
}
