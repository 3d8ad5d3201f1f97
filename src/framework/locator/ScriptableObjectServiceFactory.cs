namespace Halcyra.Utils.ServiceLocator;

/// <summary>The asset through which the locator is filled; the composition root derives from it.</summary>
public class ScriptableObjectServiceFactory : DataAsset
{
    public virtual void Install(IServiceFactory serviceFactory)
    {
    }
}
