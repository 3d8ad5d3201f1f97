/// <summary>How far a purchase has come.</summary>
public enum TransactionStatus
{
    UnknownStatus = 0,
    Awarded = 5,
}
