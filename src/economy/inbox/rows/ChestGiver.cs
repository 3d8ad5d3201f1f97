/// <summary>Who gave a chest, so that he can be thanked; nobody by default.</summary>
internal readonly record struct ChestGiver(string? ThankId, string? SenderId, string? BundleId, string? Source);
