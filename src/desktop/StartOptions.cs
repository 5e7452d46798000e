/*
 * Turns the command line into one object that the start-up code reads. Read walks the arguments
 * once from left to right, starting from the defaults, and is the only one to set the properties.
 * It returns the options, or null with an exit code after it has written the help itself. When an
 * option is repeated, the last one wins.
 */
using System.Globalization;

namespace Desktop;

/// <summary>What the command line asks for.</summary>
public sealed class StartOptions
{
    public const string NewWorld = "--new";

    public const string Help = """
        --phone            counts as an Android phone
        --size 1280x720    size of the window, instead of the one that it was left with
        --seconds N        ends by itself
        --picture FILE     writes what is shown at the end as PNG, also without a display
        --content FOLDER   takes the content from there
        --new              begins a new world, where the game has one of its own; the old one is set aside
        --inspect FILE     tells programs of this user what the screen shows, through a local socket
        --help             shows this list
        A web link of the game may follow.
        """;

    public bool Phone { get; private set; }
    public int Width { get; private set; } = 1280;
    public int Height { get; private set; } = 720;
    public double Seconds { get; private set; } = double.PositiveInfinity;
    public string? Picture { get; private set; }
    public string? Content { get; private set; }
    public string? Inspect { get; private set; }
    public string? Link { get; private set; }

    /// <summary>The window opens as it was left. Who asks for a size or a picture gets just that.</summary>
    public bool KeepsWindow { get; private set; } = true;

    /// <summary>Tells the player when there is nothing to play.</summary>
    /// <param name="code">The program's exit code then.</param>
    /// <returns>Null when the line asks for the list of options, or cannot be understood.</returns>
    public static StartOptions? Read(string[] args, out int code)
    {
        // Stays 0 for a request for help; only an argument that is not understood makes it 2.
        code = 0;
        var options = new StartOptions();
        for (int i = 0; i < args.Length; i++)
        {
            // Empty at the end of the line, so an option that lacks its value fails its guard and
            // falls through to the default case.
            string next = i + 1 < args.Length ? args[i + 1] : "";
            switch (args[i])
            {
                case "--phone":
                    options.Phone = true;
                    continue;
                case NewWorld:
                    continue; // it is for the program that has the world
                // Takes exactly two positive whole numbers around a small x. "1280x720" passes;
                // "1280x", "0x720" and "1280x720x2" end in the default case.
                case "--size" when next.Split('x') is [var w, var h] && int.TryParse(w, out int width) && int.TryParse(h, out int height)
                    && width > 0 && height > 0:
                    (options.Width, options.Height, options.KeepsWindow) = (width, height, false);
                    break;
                // The invariant culture makes "1.5" mean the same on every machine. Zero is
                // accepted; a negative number or NaN fails the comparison.
                case "--seconds" when double.TryParse(next, CultureInfo.InvariantCulture, out double seconds) && seconds >= 0:
                    options.Seconds = seconds;
                    break;
                // Whatever follows is taken as the value, even another option: "--picture --phone"
                // names a file "--phone" and leaves Phone false.
                case "--picture" when next.Length > 0:
                    (options.Picture, options.KeepsWindow) = (next, false);
                    break;
                case "--content" when next.Length > 0:
                    options.Content = next;
                    break;
                case "--inspect" when next.Length > 0:
                    options.Inspect = next;
                    break;
                // Stands after the options with values, which have already consumed theirs, so a
                // value that contains "://" is not mistaken for the link.
                case var link when link.Contains("://", StringComparison.Ordinal):
                    options.Link = link;
                    continue;
                case "--help" or "-h":
                    Console.WriteLine(Help);
                    return null;
                default:
                    Console.Error.WriteLine($"{args[i]} {(next.Length > 0 ? next + " " : "")}cannot be understood. These options are known:\n{Help}");
                    code = 2;
                    return null;
            }
            // Reached only by break, from options that used the next argument; those without a
            // value use continue and skip it. For "--seconds 5 --phone", i goes from 0 to 1 here
            // and to 2 in the loop, where "--phone" is read.
            i++;
        }
        return options;
    }
}
