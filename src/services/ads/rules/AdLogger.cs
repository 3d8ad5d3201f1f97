/// <summary>A logger that puts a component's name before each line.</summary>
public static class AdLogger
{
    public static ICustomLogger Inst(string component, HOKU.Topic topic = HOKU.Topic.ADS) => TagLogger.Inst(component, true, topic);
}
