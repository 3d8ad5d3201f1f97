namespace Tests.Rewards;

public sealed class CampaignConditionTests
{
    /// <summary>Nothing: left to the evaluator.</summary>
    [Theory]
    [InlineData("false && true || true", true)]
    [InlineData("!(true && false)", true)]
    [InlineData("!(true || false) && 1 >= 0", false)]
    [InlineData("(2 > 1 &&\n1 < 2);", true)]
    [InlineData("true && null != null);", false)]
    [InlineData("if(\"new\" == \"old\" || \n   \"new\" == \"new\") \n   return true;\nelse \n   return false;", true)]
    [InlineData("true || Unheard.Of", null)]
    public void Terms_are_joined_as_they_are_written(string code, bool? holds) => Assert.Equal(holds, CampaignConditions.Compile(code)?.Invoke());
}
