/// <summary>Opens the store page of another game by the same maker.</summary>
public sealed class VisitStore : Dispatcher
{
    public void visitStore(Dispatcher? sender) => WebPages.Open(DeploymentSettings.Inst.sisterAppPage);
}
