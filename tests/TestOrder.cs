using System.Security.Cryptography;
using System.Text;
using Xunit;
using Xunit.Sdk;
using Xunit.v3;

// The scene, the frame loop and the clocks are one for the whole process.
[assembly: Parallelization(Mode = ParallelMode.None)]
[assembly: TestCollectionOrderer<TestOrder>]
[assembly: TestMethodOrderer<TestOrder>]
[assembly: TestCaseOrderer<TestOrder>]

/// <summary>
/// The same order in every checkout; the runner's own depends on the folder's path, so a failure in CI could not be had again elsewhere.
/// <c>ORDER=anything ./test</c> shuffles it, to find tests that leave something behind.
/// </summary>
public sealed class TestOrder : ITestCollectionOrderer, ITestMethodOrderer, ITestCaseOrderer
{
    private static readonly string? s_seed = Environment.GetEnvironmentVariable("ORDER");

    IReadOnlyCollection<T> ITestCollectionOrderer.OrderTestCollections<T>(IReadOnlyCollection<T> all) =>
        By(all, static collection => collection.TestCollectionDisplayName.Split(" (")[0]); // an id made from the path may follow

    IReadOnlyCollection<T?> ITestMethodOrderer.OrderTestMethods<T>(IReadOnlyCollection<T?> all) where T : default =>
        By(all, static method => method?.MethodName ?? "");

    IReadOnlyCollection<T> ITestCaseOrderer.OrderTestCases<T>(IReadOnlyCollection<T> all) => By(all, static test => test.TestCaseDisplayName);

    private static T[] By<T>(IEnumerable<T> all, Func<T, string> nameOf) => [.. all.OrderBy(one => Key(nameOf(one)), StringComparer.Ordinal)];

    private static string Key(string name) => s_seed is null ? name : Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(s_seed + name)));
}
