/*
 * Covers the small language of conditions and the environments that answer it.
 * GameEnvironment.Environment holds pushed keys, can ask pull sources, and tells its watchers
 * about changes; CustomEnvironment answers from values and delegates set by code. Requirements are
 * strings with "!", "&", "|" and brackets. True and Failed come from the static import of
 * LookupResult, whereas Source answers with PullerLookupResult.
 */
using static CustomEnvironment.LookupResult;

namespace Tests.Framework;

public sealed class RequirementTests
{
    /// <summary>
    /// Keys ignore case, a blank requirement holds, and a lone "!" or an unclosed bracket fails.
    /// Empty terms don't count, so "a&amp;&amp;b&amp;" is the same as "a&amp;b". "c|a&amp;c" fails
    /// because c is missing on either side of the bar.
    /// </summary>
    [Theory]
    [InlineData("", true)]
    [InlineData("   ", true)]
    [InlineData("any", true)]
    [InlineData("!any", false)]
    [InlineData("!", false)]
    [InlineData("A", true)]
    [InlineData("!c", true)]
    [InlineData("a&b", true)]
    [InlineData("a;b,a b", true)]
    [InlineData("a&c", false)]
    [InlineData("a&&b&", true)]
    [InlineData("c|a", true)]
    [InlineData("a&c|b", true)]
    [InlineData("c|a&c", false)]
    [InlineData("(c|a)&b", true)]
    [InlineData("((a))", true)]
    [InlineData("(a)&(c)", false)]
    [InlineData("(a", false)]
    // A key with blanks counts as a whole.
    [InlineData("new york", true)]
    [InlineData("york", false)]
    [InlineData("!new york", false)]
    [InlineData("!old york", true)]
    public void A_requirement_holds_or_not(string requirement, bool holds)
    {
        var environment = new GameEnvironment.Environment();
        // Of the names used above, "c" and "old york" are left out on purpose, so that their
        // negations hold.
        foreach (var key in new[] { "a", "b", "new york" })
            environment.AddSpecificKey(key);
        Assert.Equal(holds, environment.CheckAreInEnvironment(requirement));
    }

    /// <summary>
    /// The numbers bound how many leading parts a key may have: from 2, "alpha.beta.gamma" gives no
    /// plain "alpha", and a limit of 1 leaves "a-b" whole. Normalizing adds "Samsung SM G960F" with
    /// a blank for the dash, and splits "Pixel" off "Pixel6" but nothing off "v1.2".
    /// </summary>
    [Theory]
    [InlineData("Samsung SM-G960F", true, 1, 6, "Samsung|Samsung SM|Samsung SM-G960F|Samsung SM G960F")]
    [InlineData("Pixel6", true, 1, 6, "Pixel|Pixel6")]
    [InlineData("alpha.beta.gamma", false, 2, 5, "alpha.beta|alpha.beta.gamma")]
    [InlineData("a-b", false, 0, 1, "a-b")]
    [InlineData("v1.2", true, 1, 6, "v1.2")]
    public void A_descriptor_gives_its_beginnings_too(string descriptor, bool normalize, int first, int most, string keys)
    {
        var environment = new GameEnvironment.Environment();
        environment.Add(descriptor, normalize, first, most);
        Assert.Equal(keys, environment.GetCurrentKeys("|"));
        // A leading "!" takes away what the same descriptor added, beginnings included.
        environment.Add("!" + descriptor, normalize, first, most);
        Assert.Equal("", environment.GetCurrentKeys("|"));
    }

    [Fact]
    public void Sources_speak_for_keys_that_nobody_pushed()
    {
        var environment = new GameEnvironment.Environment { requirePuller = true };
        environment.AddSpecificKey("pushed");
        // With requirePuller set and no source yet, nothing holds: not a pushed key, nor its
        // negation, nor "any".
        Assert.False(environment.CheckAreInEnvironment("pushed|!pushed|any"));

        var waiting = new Source(PullerLookupResult.NotReady);
        environment.AddPullSource(waiting);
        // A source that isn't ready counts as no answer, so even the pushed key fails.
        Assert.False(environment.CheckAreInEnvironment("pushed|!gone"));
        environment.AddPullSource(new Source(PullerLookupResult.NotFound));
        // One source that has answered is enough, although the other still isn't ready.
        Assert.True(environment.CheckAreInEnvironment("pushed&!gone"));

        // The same identity again replaces the source.
        environment.AddPullSource(new Source(PullerLookupResult.True, waiting.Id));
        // The count stays at 2 because the new source carries the Id of the waiting one and takes
        // its place.
        Assert.Equal(2, environment.PullSources!.Count);
        Assert.True(environment.CheckAreInEnvironment("gone&!(!gone)|gone"));
        Assert.False(environment.CheckAreInEnvironment("!gone"));
    }

    [Fact]
    public void Watchers_hear_of_changes_in_their_order()
    {
        var heard = "";
        var environment = new GameEnvironment.Environment();
        Action leaving = null!;
        leaving = () =>
        {
            heard += "L";
            environment.RemoveCallback(leaving);
        };
        environment.AddCallback(() => heard += "1", false);
        environment.AddCallback(leaving, false);
        environment.AddCallback(() => heard += "2", false);
        // Callbacks added with true go before the others, the latest first, hence "BA". The rest
        // follow in the order in which they were added.
        environment.AddCallback(() => heard += "A", true);
        environment.AddCallback(() => heard += "B", true);
        environment.AddSpecificKey("x");
        // Adding a key that is there already is no change, so the watchers are called once for
        // both lines.
        environment.AddSpecificKey("x");
        // "2" is still heard although the watcher before it removed itself during the round.
        Assert.Equal("BA1L2", heard);

        heard = "";
        // Two changes are made while callbacks are off. They lead to a single round on the first
        // reenabling, and the second adds none.
        environment.DisableCallbacks();
        environment.RemoveSpecificKey("x");
        environment.AddSpecificKey("y");
        Assert.Equal("", heard);
        environment.ReenableCallbacks();
        environment.ReenableCallbacks();
        Assert.Equal("BA12", heard);
    }

    [Fact]
    public void Variables_of_code_can_be_conditions()
    {
        var conditions = new CustomEnvironment("test");
        conditions.SetVariable("yes", static () => true);
        conditions.SetVariable("no", static () => false);
        conditions.SetValue("broken", Failed);
        Assert.True(conditions.CheckCondition("YES&!no|no"));
        Assert.True(conditions.CheckCondition("any|broken"));
        // A value that failed isn't simply false: its negation doesn't hold either.
        Assert.False(conditions.CheckCondition("!broken"));
        Assert.False(conditions.CheckCondition("no|!broken"));
        conditions.SetValue("broken", True);
        Assert.True(conditions.CheckCondition("broken"));

        conditions.SetValue("no", True);
        Assert.True(conditions.CheckCondition("no"));
        // A key has one meaning at a time, and the last setter wins, whether it gives a value or a
        // delegate.
        conditions.SetVariable("no", static () => false);
        Assert.False(conditions.CheckCondition("no"));
        conditions.Clear();
        // After Clear "yes" is unknown, and the negation of an unknown key holds.
        Assert.True(conditions.CheckCondition("any&!yes"));
    }

    private sealed class Source(PullerLookupResult answer, object? id = null) : IConfigPuller
    {
        public event Action? OnChanged
        {
            // The answer of this source never changes, so subscribers needn't be kept.
            add { }
            remove { }
        }

        public object Id { get; } = id ?? new object();

        public bool IsAuthoritativeSource => true;

        /// <summary>
        /// A source set to True knows just the key "gone" and reports others as not found. With
        /// another answer it gives that one for any key.
        /// </summary>
        public PullerLookupResult Lookup(string? key) => key is "gone" || answer != PullerLookupResult.True ? answer : PullerLookupResult.NotFound;
    }
}
