namespace Brontal.Errors;

public sealed class ErrorReporterPackage() : GenericSdkPackageSetup(new BrontalSdkPackage(2, "com.mirandel.sdk.errorreporter", "errorreporter", "1.0.1"))
{
    public override void Init() => BrontalServiceFactory.Register(new ErrorReporterApi(new LoggedErrors()));

    /// <summary>Errors go to the log, which is all that the program keeps of them. What led to them is there already.</summary>
    private sealed class LoggedErrors : IErrorReporterService
    {
        public void LeaveBreadcrumb(Breadcrumb breadcrumb)
        {
        }

        public void NotifyErrorReport(ErrorReport report)
        {
            var details = string.Join(", ", report.Metadata?.Select(static one => $"{one.Key}: {one.Value}") ?? []);
            ZBLogger.LogError($"{report.Context} {details} {report.Exception}", "ERROR-REPORTER");
        }
    }
}
