/// <summary>Chooses purchases by how they stand, and by whether this run has seen them.</summary>
[Flags]
public enum TransactionFilter
{
    None = 0,
    Pending = 1,
    Succeeded = 2,
    Failed = 4,
    Archived = 0x10,
    Recent = 0x20,
}
