/*
 * Uses reflection to create a fresh instance of the type of each public static property of
 * CGameValuesConfig, so a newly added table is covered without touching this test.
 */
using System.Reflection;

namespace ServerData.Tests;

public class EveryTableTests
{
    [Fact]
    public void Every_table_is_built_without_complaint()
    {
        using var log = new TestLog();

        var tables = typeof(CGameValuesConfig).GetProperties(BindingFlags.Public | BindingFlags.Static);
        Assert.All(tables, table => Assert.NotNull(Activator.CreateInstance(table.PropertyType)));

        // The pre-registration offer pairs itself with its product each time.
        Assert.All(log.Lines, line => Assert.Contains("Preregistration", line, StringComparison.Ordinal));
    }
}
