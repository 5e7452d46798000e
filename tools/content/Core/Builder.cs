using System.Collections.Concurrent;
using System.Reflection;

namespace ContentBuilder.Core;

/// <summary>Runs all makers and writes what they made.</summary>
public static class Builder
{
    /// <param name="sources">The folder "content" of the repository.</param>
    /// <param name="target">The folder that then holds "builtin", "packages" and "names.txt".</param>
    /// <param name="error">Gets each fault as compilers write them: "file(line): error CONTENT: text".</param>
    /// <param name="took">Gets the milliseconds of each maker.</param>
    /// <returns>Whether all went well. If not, the folder stays as it was.</returns>
    public static bool Run(string sources, string target, Action<string> error, Action<string, long>? took = null)
    {
        Type[] types = [.. Assembly.GetExecutingAssembly().GetTypes()
            .Where(static t => t is { IsAbstract: false, IsInterface: false } && t.IsAssignableTo(typeof(IContentMaker)))
            .OrderBy(static t => t.FullName, StringComparer.Ordinal)];
        var code = new MakerCode(Path.Combine(sources, ".."));
        var outputs = new ContentOutput[types.Length];
        var faults = new ConcurrentQueue<string>();
        Parallel.For(0, types.Length, i =>
        {
            long start = Environment.TickCount64;
            Try(types[i].Name, () =>
            {
                string mark = code.Of(types[i]);
                string kept = Path.Combine(target + "-kept", $"{types[i].Name}.{mark[..12]}"); // a change of branch finds its old output
                if (KeptOutput.Load(kept, sources, mark) is { } same)
                {
                    outputs[i] = same;
                    return;
                }
                outputs[i] = new ContentOutput(sources);
                ((IContentMaker)Activator.CreateInstance(types[i])!).Make(outputs[i]);
                KeptOutput.Save(kept, outputs[i], mark);
            });
            took?.Invoke(types[i].Name, Environment.TickCount64 - start);
        });
        KeptOutput.DeleteOld(target + "-kept");
        if (faults.IsEmpty)
        {
            Try(nameof(Builder), () =>
            {
                var folder = new ContentFolder(target);
                for (int i = 0; i < types.Length; i++)
                {
                    folder.Take(types[i].Name, outputs[i]);
                }
                folder.Write();
            });
        }
        foreach (string fault in faults)
        {
            error(fault);
        }
        return faults.IsEmpty;

        void Try(string maker, Action act)
        {
            try
            {
                act();
            }
            catch (AggregateException e) when (e.InnerExceptions[0] is ContentException) // from a parallel loop
            {
                Try(maker, () => throw e.InnerExceptions[0]);
            }
            catch (ContentException e)
            {
                string place = e.File is null ? maker : Path.Combine(sources, e.File) + (e.Line > 0 ? $"({e.Line})" : "");
                faults.Enqueue($"{place}: error CONTENT: {e.Message}");
            }
            catch (Exception e) // a fault of the maker itself: say where, and let the others finish
            {
                faults.Enqueue($"{maker}: error CONTENT: {e}".ReplaceLineEndings(" "));
            }
        }
    }
}
