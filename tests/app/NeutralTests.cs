using System.Collections;

namespace Tests.App;

public class NeutralTests
{
    public enum Mood
    {
        Calm,
        /// <summary>
        /// Not the zero value, so an answer of Glad can only come from the attribute and not from a
        /// default.
        /// </summary>
        Glad,
    }

    public interface IProbe
    {
        event Action Happened;

        bool Flag { get; }

        [WhenAbsent(true)]
        bool Ready { get; }

        [WhenAbsent(Mood.Glad)]
        Mood Feeling();

        /// <summary>
        /// The attribute holds an int while the method returns a long, so the value has to be
        /// converted on the way.
        /// </summary>
        [WhenAbsent(-1)]
        long Index();

        string Text();

        string? NoText();

        int[] Array();

        IReadOnlyList<string> List();

        IDictionary<string, int> Map();

        IEnumerator Steps();

        Task<IProbe> Ask();

        IProbe Other();

        T Any<T>();

        bool TryGet(string key, out int value);

        void Load(Action<string?> onLoaded);

        /// <summary>
        /// Of the two callbacks only the failure is expected to be called, because nothing has been
        /// bought.
        /// </summary>
        void Buy(Action onDone, Action<string> onFailure);

        void Register(Action handler);
    }

    private readonly IProbe probe = Neutral.Of<IProbe>();

    [Fact]
    public void Answers_every_kind_of_question_with_nothing()
    {
        Assert.False(probe.Flag);
        Assert.Equal("", probe.Text());
        Assert.Null(probe.NoText());
        Assert.Empty(probe.Array());
        Assert.Empty(probe.List());
        Assert.False(probe.Steps().MoveNext());
        // A member that returns the interface itself answers with the same probe, so chained calls
        // go on working.
        Assert.Same(probe, probe.Other());
        Assert.True(probe.Ask().IsCompletedSuccessfully);
        Assert.Equal(0, probe.Any<int>());
        Assert.False(probe.TryGet("key", out var value));
        Assert.Equal(0, value);
    }

    [Fact]
    public void A_member_can_name_its_own_answer()
    {
        Assert.True(probe.Ready);
        Assert.Equal(Mood.Glad, probe.Feeling());
        Assert.Equal(-1, probe.Index());
    }

    [Fact]
    public void What_one_caller_puts_into_an_answer_no_other_caller_finds()
    {
        // The entry goes into the dictionary of this one call; the next call has to bring a fresh,
        // empty one.
        probe.Map()["coins"] = 1;

        Assert.Empty(probe.Map());
    }

    [Fact]
    public void Calls_a_callback_once_and_a_handler_never()
    {
        List<string> calls = [];

        probe.Load(loaded => calls.Add($"loaded {loaded ?? "nothing"}"));
        probe.Buy(() => calls.Add("done"), _ => calls.Add("failed"));
        probe.Register(() => calls.Add("handler"));
        probe.Happened += () => calls.Add("event");

        // Compares the order as well, and shows that neither the registered handler nor the
        // event's subscriber was called.
        Assert.Equal(["loaded nothing", "failed"], calls);
    }

    [Fact]
    public void Every_service_can_be_answered_for()
    {
        Dictionary<Type, object> answers = [];

        // The first function answers false for each type, and the second makes the answer at once
        // instead of waiting for a request.
        SeamServices.RegisterMissing(_ => false, (service, make) => answers[service] = make());

        Assert.All(answers, answer => Assert.IsAssignableFrom(answer.Key, answer.Value));
    }
}
