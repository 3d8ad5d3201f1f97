using Tests.Data;

namespace Tests.App;

/// <summary>Services find each other, and what they need of the scene.</summary>
public sealed class WiringTests : IDisposable
{
    private readonly SessionHost program = new();

    public void Dispose() => program.Dispose();

    /// <summary>A missing argument or a circle would show at the first use only, whenever a player comes there.</summary>
    [Fact]
    public void Every_service_can_be_made_in_the_loaded_game()
    {
        program.StepUntil(static () => SessionHost.IsPlaying, "the game stands");
        var failures = new List<string>();
        foreach (var service in Locator.Inst.Services.ToArray())
        {
            try
            {
                Assert.IsAssignableFrom(service, Locator.Inst[service]);
            }
            catch (Exception failure)
            {
                failures.Add($"{service.Name}: {failure.Message}");
            }
        }

        Assert.Empty(failures);
    }
}
