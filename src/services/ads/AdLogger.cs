/// <summary>A logger that puts a component's name before each line.</summary>
[NotBuilt]
public partial class AdLogger
{
    public static ICustomLogger Inst(string component, HOKU.Topic topic) => EngineDebugLogger.Inst;
}
