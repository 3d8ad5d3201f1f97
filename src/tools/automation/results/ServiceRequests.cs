namespace QuorrelServices.Model
{
    /// <summary>Would store a test with the automation service.</summary>
    public class StoreTestRequest
    {
        public string? productName;
        public string? testName;
        public string? content;
    }
}

namespace Quorrel.Scripts.Model
{
    public class StructuredLogRequest
    {
        public string? runId;
        public string? clientId;
        public string? logs;
    }
}
