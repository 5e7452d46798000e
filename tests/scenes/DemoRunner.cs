namespace Scenes;

/// <summary>Finds all scenes of this assembly and runs them one after the other in one window that nobody sees.</summary>
public static class DemoRunner
{
    public static IEnumerable<Type> All => typeof(Demo).Assembly.GetTypes()
        .Where(static t => t.IsSubclassOf(typeof(Demo)) && !t.IsAbstract).OrderBy(static t => t.FullName, StringComparer.Ordinal);

    /// <param name="wanted">A full name, part of a name, or null for all.</param>
    /// <param name="pictures">The folder for a picture after each step, or null.</param>
    /// <param name="languages">A scene that asks for <see cref="Sample.Language"/> runs once in each.</param>
    /// <returns>How many steps failed.</returns>
    public static int Run(string? wanted, string? pictures, string[] languages, Action<string> say)
    {
        (int width, int height) = pictures is null ? (640, 360) : (1280, 720);
        Host.Open("Scenes", width, height, hidden: true);
        SceneRenderer.Samples = pictures is null ? 0 : 4; // people look at pictures: smooth edges, as on a graphics card
        bool isExact = All.Any(t => t.FullName == wanted);
        int failed = 0;
        foreach (Type type in All.Where(t => isExact ? t.FullName == wanted : t.FullName!.Contains(wanted ?? "", StringComparison.OrdinalIgnoreCase)))
        {
            foreach (string language in languages)
            {
                Sample.Speak(language);
                failed += Run(type, pictures, line => say(Sample.LanguageMatters ? $"[{language}] {line}" : line));
                if (!Sample.LanguageMatters)
                {
                    break;
                }
            }
        }
        Scene.Clear();
        Host.Close();
        return failed;
    }

    private static int Run(Type type, string? pictures, Action<string> say)
    {
        int failed = 0, missing = BuiltIn.Missing.Count;
        var demo = Demo.Open(type);
        for (int i = 0; i < demo.StepNames.Count; i++)
        {
            string? wrong = demo.RunStep(i);
            failed += wrong is null ? 0 : 1;
            say(wrong ?? $"{demo.Name}, {demo.StepNames[i]}: ok");
            if (pictures is not null)
            {
                PngFile.Write(Path.Combine(pictures, $"{demo.Name}-{i + 1}.png"), Screen.Width, Screen.Height, Host.ReadScreen());
            }
            else if (demo.IsStuck)
            {
                break; // what follows would only fail for the same reason
            }
        }
        demo.Leave();
        if (BuiltIn.Missing.Count != missing)
        {
            failed++;
            say($"{demo.Name}: asks for content that is missing. All that is: {string.Join(", ", BuiltIn.Missing)}");
        }
        return failed;
    }
}
