/// <summary>A fault that was thrown on purpose, to see how the game bears it.</summary>
public class ChaosMonkeyException : Exception
{
    public ChaosMonkeyException()
    {
    }

    public ChaosMonkeyException(string message) : base(message)
    {
    }

    public ChaosMonkeyException(string message, Exception innerException) : base(message, innerException)
    {
    }
}
