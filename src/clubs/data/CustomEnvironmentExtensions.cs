using static CustomEnvironment;

public static class CustomEnvironmentExtensions
{
    /// <summary>A question about the perks of the player's club. Without a club no condition that asks it holds.</summary>
    public static void SetVariable(this CustomEnvironment environment, string name, Func<ClubPerksModel, bool> predicate) =>
        environment.SetVariable(name, () => Services.Of<IClubsOperationManager>().GetCurrentPerkWithoutNetworkCall() switch
        {
            null => LookupResult.Failed,
            var perks => predicate(perks) ? LookupResult.True : LookupResult.False,
        });
}
