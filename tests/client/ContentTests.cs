/*
 * Loads the built content, first package by package and then the built-in folder, and fails when
 * nothing is loaded or something is logged as a warning or worse. Listen hangs on the log during
 * the test and gathers such lines for the failure message.
 */
using Engine;
using Xunit;

namespace ClientTests;

public sealed class ContentTests
{
    private readonly List<string> _complaints = [];

    /// <summary>Components of the game that are not built yet are no fault of the content.</summary>
    private void Listen(LogLevel level, string line)
    {
        if (level >= LogLevel.Warning && !line.StartsWith("Templates ask for the component", StringComparison.Ordinal))
        {
            lock (_complaints)
            {
                _complaints.Add(line);
            }
        }
    }

    [Fact]
    public void Everything_that_the_builder_makes_can_be_read()
    {
        Log.Written += Listen;
        try
        {
            // Sorted, since GetFiles promises no order; the first bad package is then the same in
            // each run.
            foreach (string file in Directory.GetFiles(Path.Combine(App.ContentFolder, "packages")).Order())
            {
                byte[] bytes = File.ReadAllBytes(file);
                if (AssetPackage.IsPackage(bytes))
                {
                    // Compared after loading, so the message names the file that brought the new
                    // complaint.
                    int before = _complaints.Count;
                    var things = new List<object>();
                    // A package that gives null leaves the list empty and so fails below with 0
                    // assets.
                    AssetPackage.OpenNow(bytes)?.LoadAll(things);
                    Assert.True(things.Count > 0 && _complaints.Count == before,
                        $"{Path.GetFileName(file)}: {things.Count} assets. {string.Join('\n', _complaints)}");
                }
            }
            var all = new List<EngineObject>();
            BuiltIn.LoadFolder("", all);
            Assert.True(all.Count > 0 && _complaints.Count == 0, string.Join('\n', _complaints));
        }
        finally
        {
            // The event would otherwise keep this object and go on calling it in later tests.
            Log.Written -= Listen;
        }
    }
}
