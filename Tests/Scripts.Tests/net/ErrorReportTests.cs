/*
 * Checks how CServerErrorProvider gathers what the engine logs and hands it out in portions of
 * three errors. Each call of GetErrors takes the next portion, so the order of the calls to Take
 * matters.
 */
using Client;
using Engine;

namespace Scripts.Tests;

[Collection("Engine")]
public sealed class ErrorReportTests
{
    [Fact]
    public void Requests_report_each_error_once_and_a_few_at_a_time()
    {
        using var provider = new CServerErrorProvider();
        // Null as long as nothing was logged; later, an emptied provider still gives a report.
        Assert.Null(provider.GetErrors());

        EngineLog.Write(LogType.Log, "nothing to worry about");
        EngineLog.Write(LogType.Warning, "careful");
        // Writes error 0 to error 6 twice. Seven different errors and the warning make the 8 that
        // each report gives.
        for (var i = 0; i < 14; i++)
            EngineLog.Write(LogType.Error, $"error {i % 7}");

        Assert.Equal(("error 0, error 1, error 2", "careful", 8), Take());
        Assert.Equal(("error 3, error 4, error 5", "", 8), Take());
        Assert.Equal(("error 6", "", 8), Take());
        Assert.Equal(("", "", 8), Take());

        EngineLog.Write(new IndexOutOfRangeException("too far"));
        Assert.StartsWith("IndexOutOfRangeException: too far | ", Take().Errors, StringComparison.Ordinal);

        (string Errors, string Warnings, int Count) Take()
        {
            var report = provider.GetErrors()!;
            return (Join(report.Errors), Join(report.Warnings), report.ErrorsCount);
        }

        static string Join(ServerData.CErrorMessage[]? messages) => string.Join(", ", (messages ?? []).Select(message => message.Error));
    }
}
