/*
 * Takes breadcrumbs and error reports from the SDK's packages and hands them to an
 * IErrorReporterService unless a filter matches. Log and ReportException only wrap their arguments
 * in a record and go on through LeaveBreadcrumb and NotifyErrorReport, so filters see those too.
 * Breadcrumbs and reports have separate filter sets: the same key in both names two unrelated
 * groups.
 */
namespace Brontal.Errors;

/// <summary>Something that happened before an error and may explain it.</summary>
public sealed record Breadcrumb(string Message, string Type, IReadOnlyDictionary<string, object?>? Metadata = null)
{
    /// <summary>
    /// Taken in UTC when the breadcrumb is made; a copy made with a with expression keeps it.
    /// </summary>
    public DateTimeOffset Timestamp { get; } = DateTimeOffset.UtcNow;
}

public sealed record ErrorReport(Exception Exception, string Severity, string? Context, IReadOnlyDictionary<string, object?>? Metadata = null);

/// <summary>Keeps the errors of the SDK somewhere.</summary>
public interface IErrorReporterService
{
    void LeaveBreadcrumb(Breadcrumb breadcrumb);

    void NotifyErrorReport(ErrorReport report);
}

/// <summary>Where the packages of the SDK tell what went wrong. Filters may hold back what nobody wants to read.</summary>
public sealed class ErrorReporterApi(IErrorReporterService service)
{
    private readonly IgnoreFilters<Breadcrumb> breadcrumbFilters = new();
    private readonly IgnoreFilters<ErrorReport> reportFilters = new();

    public void Log(string message) => LeaveBreadcrumb(new Breadcrumb(message, "log"));

    public void LeaveBreadcrumb(Breadcrumb breadcrumb)
    {
        if (!breadcrumbFilters.Ignores(breadcrumb))
            service.LeaveBreadcrumb(breadcrumb);
    }

    public void ReportException(Exception exception, string? context, Dictionary<string, object?>? metadata = null) =>
        NotifyErrorReport(new ErrorReport(exception, "exception", context, metadata));

    public void NotifyErrorReport(ErrorReport report)
    {
        if (!reportFilters.Ignores(report))
            service.NotifyErrorReport(report);
    }

    /// <summary>
    /// A second condition under the same key joins the first instead of replacing it.
    /// </summary>
    public void AddFilterToIgnoreBreadcrumbs(string key, Predicate<Breadcrumb> condition) => breadcrumbFilters.Add(key, condition);

    /// <summary>
    /// Drops the key's conditions together; an unknown key changes nothing.
    /// </summary>
    public void RemoveAllFiltersToIgnoreBreadcrumbs(string key) => breadcrumbFilters.Remove(key);

    public void AddFilterToIgnoreReports(string key, Predicate<ErrorReport> condition) => reportFilters.Add(key, condition);

    public void RemoveAllFiltersToIgnoreReports(string key) => reportFilters.Remove(key);
}
