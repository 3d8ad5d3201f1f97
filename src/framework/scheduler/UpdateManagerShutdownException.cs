/// <summary>What the stop handlers of a run are told when the scheduler's tear-down has ended it.</summary>
public class UpdateManagerShutdownException : Exception;
