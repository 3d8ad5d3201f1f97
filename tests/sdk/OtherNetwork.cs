/*
 * Stands in for the native side of another ad network by registering answers with NativeCalls. The
 * SDK's calls to set listeners are caught to keep the listeners, and the later init, load and show
 * calls report back through them. Both listeners therefore have to be set before the call that
 * needs them.
 */
using Brontal;
using Brontal.Ads;

namespace Tests.Sdk;

/// <summary>Answers as the library of another ad network would, with an ad that is over as soon as it is shown.</summary>
internal sealed class OtherNetwork(string mediator, string bridge)
{
    private MediatorEventsListener? start;
    private AdEventsListener? events;
    private bool isLoaded;

    /// <summary>Each with its first argument.</summary>
    public List<string> Calls { get; } = [];

    public OtherNetwork Answer(string kind, string init, string load, string isAvailable, string show, params string[] notices)
    {
        NativeCalls.Answer(mediator, "setMediatorEventsListener", told => start = (MediatorEventsListener)told[0]!);
        NativeCalls.Answer(mediator, $"set{kind}EventsListener", told => events = (AdEventsListener)told[0]!);
        NativeCalls.Answer(bridge, isAvailable, _ => isLoaded);
        Note(init, () => Later(() => start!.OnInitializationSucceeded()));
        Note(load, () => Later(() =>
        {
            isLoaded = true;
            events!.OnLoaded("""{"auction_id":"a","network":"APS","bid_raw":2.5,"creative_id":"c"}""");
        }));
        // The ad is gone before the listener hears of it, so a query made from within a callback
        // finds none. Each show needs a new load.
        Note(show, () =>
        {
            isLoaded = false;
            events!.OnShown("{}");
            events.OnDismissed();
            return null;
        });
        foreach (var notice in notices)
            Note(notice, static () => null);
        return this;
    }

    /// <summary>
    /// Returns true at once and posts the callback, so the caller has its result before the
    /// listener is told.
    /// </summary>
    private static object Later(Action answer)
    {
        MainThread.Post(answer);
        return true;
    }

    private void Note(string method, Func<object?> answer) => NativeCalls.Answer(bridge, method, told =>
    {
        // A call without arguments is noted as its name and a trailing space.
        Calls.Add($"{method} {told.FirstOrDefault()}");
        return answer();
    });
}
