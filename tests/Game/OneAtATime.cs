using Xunit.Abstractions;
using Xunit.Sdk;

[assembly: CollectionBehavior(DisableTestParallelization = true)]
[assembly: TestCaseOrderer("Quorvel.Game.Tests.OneAtATime", "Quorvel.GameTests")]

namespace Quorvel.Game.Tests;

/// <summary>
/// The game's services and tables belong to the process, so its tests run one after another. Processes that are given the
/// same folder in QUORVEL_CLAIMS share them: each class is run by the first that comes to it.
/// </summary>
public sealed class OneAtATime : ITestCaseOrderer
{
    public IEnumerable<TTestCase> OrderTestCases<TTestCase>(IEnumerable<TTestCase> testCases) where TTestCase : ITestCase
    {
        var tests = testCases.OrderBy(static test => test.DisplayName, StringComparer.Ordinal).ToList();
        return tests is [var first, ..] && Claim(first.TestMethod.TestClass.Class.Name) ? tests : [];
    }

    private static bool Claim(string testClass)
    {
        if (Environment.GetEnvironmentVariable("QUORVEL_CLAIMS") is not { } folder)
        {
            return true;
        }

        var claim = Path.Combine(folder, testClass);
        try
        {
            File.Open(claim, FileMode.CreateNew).Dispose();
            return true;
        }
        catch (IOException) when (File.Exists(claim))
        {
            return false;
        }
    }
}
