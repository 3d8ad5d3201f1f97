/*
 * Pins down the small language that PredicateApi evaluates. The class plays both of its partners:
 * it collects the error reports and supplies the values of the "User" namespace. xUnit creates a
 * new instance for each case, so the reports start empty.
 */
using Brontal.Errors;
using Brontal.RuleEngine;

namespace Tests.Sdk;

public sealed class PredicateTests : IErrorReporterService, INamespaceProcessor
{
    private readonly List<ErrorReport> reports = [];

    private static readonly Dictionary<string, object?> Values = new()
    {
        ["level"] = 12, ["share"] = 0.5f, ["country"] = "US", ["payer"] = true, ["tiers"] = "a",
    };

    /// <summary>
    /// AND and OR rank equally and are taken from left to right, so TRUE OR FALSE AND FALSE is
    /// false. Missing values are null and equal each other. "=" keeps text and numbers apart,
    /// whereas IN compares them as text. A missing closing bracket is accepted, and what follows a
    /// complete expression, such as a lower-case "and", is ignored.
    /// </summary>
    [Theory]
    [InlineData("", true)]
    [InlineData("TRUE", true)]
    [InlineData("(false)", false)]
    [InlineData("User:payer", true)]
    [InlineData("User:country = \"US\" AND User:level >= 10", true)]
    [InlineData("TRUE OR FALSE AND FALSE", false)]
    [InlineData("FALSE AND FALSE OR TRUE", true)]
    [InlineData("TRUE OR (FALSE AND FALSE)", true)]
    [InlineData("1 < 2 = true", true)]
    [InlineData("User:level>-5", true)]
    [InlineData("User:share = 0.50", true)]
    [InlineData("\"5\" = 5", false)]
    [InlineData("User:nobody = User:nothing", true)]
    [InlineData("User:nobody > 3", false)]
    [InlineData("User:nobody != 3", true)]
    [InlineData("User:country IN [\"US\",\"CA\"]", true)]
    [InlineData("User:country IN [ \"CA\" , \"FR\" ]", false)]
    [InlineData("User:country IN [\"CA\",\"US\"] AND User:level < 5", false)]
    [InlineData("TRUE IN [\"True\"]", true)]
    [InlineData("5 IN [\"5\"]", true)]
    [InlineData("FALSE AND \"x\"", false)]
    [InlineData("User:level = 12 and User:level = 13", true)]
    [InlineData("(User:level = 12", true)]
    [InlineData("User:level = 12 \"junk\"", true)]
    public void A_predicate_is_answered(string predicate, bool answer)
    {
        Assert.Equal(answer, Api().Eval(predicate));
        Assert.Empty(reports);
    }

    /// <summary>
    /// TRUE AND 5 is reported because its right side is needed; FALSE AND "x" above is settled by
    /// its left side.
    /// </summary>
    [Theory]
    [InlineData("\"abc\"")]
    [InlineData("= 5")]
    [InlineData("True")]
    [InlineData("TRUE AND 5")]
    [InlineData("Other:x = 1")]
    [InlineData("User:country IN User:tiers")]
    public void What_has_no_answer_is_false_and_reported(string predicate)
    {
        Assert.False(Api().Eval(predicate));
        Assert.Equal(predicate, Assert.Single(reports).Metadata!["predicate"]);
    }

    [Fact]
    public void No_predicate_is_too_large_for_the_stack()
    {
        // A stack overflow cannot be caught and would end the whole test run. Such input has to be
        // refused, which is why even a chain of TRUE gives false.
        Assert.False(Api().Eval(new string('(', 100_000)));
        Assert.False(Api().Eval(string.Join(" AND ", Enumerable.Repeat("TRUE", 100_000))));
    }

    void IErrorReporterService.LeaveBreadcrumb(Breadcrumb breadcrumb)
    {
    }

    void IErrorReporterService.NotifyErrorReport(ErrorReport report) => reports.Add(report);

    object? INamespaceProcessor.Process(string key) => Values.GetValueOrDefault(key);

    private PredicateApi Api()
    {
        var api = new PredicateApi(new ErrorReporterApi(this));
        api.AddNamespaceProcessor("User", this);
        return api;
    }
}
