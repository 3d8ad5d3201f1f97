/// <summary>A feature's view of a configuration object that the live configuration overwrites.</summary>
[NotBuilt]
public abstract class LiveOpsScriptableObjectConfigWrapper<T> where T : class
{
    protected abstract T? GlobalConfigObject { get; }
}
