/// <summary>
/// The composition root: registers how every service is made and builds none. The order of the groups stands in
/// LorvaneFactory.Groups.cs; each feature implements its own group in a file beside it and touches no other.
/// </summary>
public partial class LorvaneFactory : ScriptableObjectServiceFactory
{
    public override void Install(IServiceFactory serviceFactory)
    {
        AddNeverTearDownFactories(serviceFactory);
        AddSharedFactories(serviceFactory);
        AddNonEditorFactories(serviceFactory);
    }
}
