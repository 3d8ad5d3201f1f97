/// <summary>Makes the older application object. A restart of the game finds it there.</summary>
public sealed class CreateLorvaneAppStartupStep : InstantStep
{
    protected override void Run() => Locator.Inst.GetRequiredService<VexoApplication>();
}
