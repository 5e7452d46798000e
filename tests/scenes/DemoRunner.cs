namespace Scenes;

/// <summary>Finds all scenes of this assembly and runs them one after the other in one window that nobody sees.</summary>
public static class DemoRunner
{
    public static IEnumerable<Type> All => typeof(Demo).Assembly.GetTypes()
        .Where(static t => t.IsSubclassOf(typeof(Demo)) && !t.IsAbstract).OrderBy(static t => t.FullName, StringComparer.Ordinal);

    /// <param name="wanted">Part of a name, or null for all.</param>
    /// <param name="pictures">The folder for a picture after each step, or null.</param>
    /// <returns>How many failed.</returns>
    public static int Run(string? wanted, string? pictures, Action<string> say)
    {
        Host.Open("Scenes", hidden: true);
        SceneRenderer.Samples = pictures is null ? 0 : 4; // people look at pictures: smooth edges, as on a graphics card
        int failed = 0;
        foreach (Type type in All.Where(t => wanted is null || t.FullName!.Contains(wanted, StringComparison.OrdinalIgnoreCase)))
        {
            var demo = (Demo)Activator.CreateInstance(type)!;
            demo.Build();
            for (int i = 0; i < demo.StepNames.Count; i++)
            {
                string? wrong = demo.RunStep(i);
                failed += wrong is null ? 0 : 1;
                say(wrong ?? $"{demo.Name}, {demo.StepNames[i]}: ok");
                if (pictures is not null)
                {
                    PngFile.Write(Path.Combine(pictures, $"{demo.Name}-{i + 1}.png"), Screen.Width, Screen.Height, Host.ReadScreen());
                }
            }
            Scene.Clear();
            Host.Frame(1 / 30.0);
        }
        Host.Close();
        return failed;
    }
}
