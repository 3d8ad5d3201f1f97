/// <summary>The log of films and advertising.</summary>
public static class AdLogger
{
    /// <summary>Puts a component's name before each line.</summary>
    public static ICustomLogger Inst(string component, HOKU.Topic topic = HOKU.Topic.ADS) => TagLogger.Inst(component, true, topic);

    /// <summary>Whatever goes wrong in a step is logged: the film goes on, and so does what follows it.</summary>
    public static void Try(string fault, Action step) => Guard.Run(fault, HOKU.Topic.ADS, step);
}
