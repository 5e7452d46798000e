/*
 * Builds the cut-scene package: a Sequence prefab, the picture and material of the glow, and one
 * message table for each language. Stage places actors, glow and cameras in the meadow and adds
 * the timelines, which reach them by "node:" and their names; rename a node in both places. The
 * moments Wakes, Yawns, Farewell and End are shared by cameras, flame, gestures and events, and
 * most other times are offsets from them, so that moving one moment moves what belongs to it.
 */
using ContentBuilder.Models.Files;
using ContentBuilder.Models.Scenes;
using ContentBuilder.Models.Zones;

namespace ContentBuilder.CutScenes;

/// <summary>
/// The lightkeeper's lamp gets its new wick, and yawns again. It plays in the meadow itself: the package brings actors, cameras and a glow. Its
/// timeline has an event of each kind, so it also shows what cut-scenes can do.
/// </summary>
public sealed class LampScene : IContentMaker
{
    /// <summary>
    /// Padded to five digits after "CS1", which makes the package id CS100001.
    /// </summary>
    private const int Number = 1;
    private const string Lines = "cutscenes/lamp.csv";

    // Seconds
    private const double Wakes = 4.2, Yawns = 8.6, Farewell = 12.4, End = 14;

    /// <summary>Clothes count from 1 in a slot of the body.</summary>
    private const int RightHand = 0, Body = 8, Legs = 9;

    /// <summary>Actions of a person. A gesture holds its end until the next one.</summary>
    private const int Stand = 0, Wave = 20, Clap = 70, Cheer = 71;

    /// <summary>
    /// Must stay above s_flame: static fields are set in the order of the text, and s_flame is
    /// worked out from this one.
    /// </summary>
    private static readonly Meadow s_meadow = new();

    /// <summary>In the glass of the lamp.</summary>
    private static readonly Vector3 s_flame = s_meadow.On(4.14, 36.39, 2);

    public void Make(ContentOutput output)
    {
        ContentPackage package = output.Package($"CS1{Number:00000}").Add("Sequence.prefab", Stage().ToText())
            .Add("halo.png", Vista.HaloPicture()).Add("halo.mat", Materials.Text("ORV/Particles/Alpha Blended", new { _MainTex = "halo.png" }));
        // A row with more or fewer than four fields stops the build and names its line, so the
        // columns below can be taken without a check.
        string[][] lines = [.. CsvSource.Rows(output.ReadText(Lines)).Select(static row => row.Fields.Length == 4 ? row.Fields
            : throw new ContentException(Lines, row.Line, "needs a key and three languages"))];
        // Column 0 is the key, and each language takes its own column from the same rows. Only the
        // text goes through CsvSource.Field; the key is written as it stands, so it must hold
        // nothing that CSV would need to quote.
        foreach ((string name, int column) in ((string, int)[])[("message", 1), ("message_en", 2), ("message_zh-tw", 3)])
        {
            package.Add($"{name}.csv", string.Concat(lines.Select(line => $"*,{line[0]},{CsvSource.Field(line[column])}\n")));
        }
    }

    private static Template Stage() => new Template("Sequence")
    {
        Position = s_meadow.Origin,
        Children =
        [
            Actor("MyCharacter", 5.0, 38.8, new { }),
            Actor("NPC_Elm", 6.9, 37.6, new
            {
                m_model = 50000,
                m_face = 4,
                m_color = 12,
                m_attachItems = (object[])[Worn(Body, 0, 10), Worn(Legs, 0, 10), Worn(RightHand, 2004, 1)],
            }),
            Actor("MD_WickChest", 3, 37.6, new { m_model = 1007 }),
            ZoneThings.Glow("Flame", s_flame, size: 1.3, "halo.mat")
                .With("LightSource", new { Kind = "Point", Range = 260, Strength = 0.2, Colour = "FFD27AFF" }),
            Camera("Wide", s_meadow.On(3.4, 44.5, 2.1), s_meadow.On(5.1, 36.4, 0.65), fov: 36),
            Camera("Near", s_meadow.On(2.4, 39.9, 1.7), s_flame with { Y = s_flame.Y - 0.15f }, fov: 38),
            Camera("Back", s_meadow.On(5.4, 32.6, 1.9), s_meadow.On(5, 37.6, 1.15), fov: 46),
            new("Timelines")
            {
                Children =
                [
                    Cuts(),
                    Flicker(),
                    Acts("NPC_Elm", (0.6, Clap), (2.6, Stand), (Wakes + 0.6, Cheer), (Wakes + 2.2, Stand)),
                    Acts("MyCharacter", (Wakes + 1, Cheer), (Wakes + 2.6, Stand), (Farewell, Wave)),
                ],
            },
            new("Timelines for fade") { Children = [Events()] },
        ],
    }.With("Sequencer", new { Duration = End });

    /// <summary>
    /// Turns the actor to the flame. Only X and Z of the way count, so the height of the lamp tilts
    /// nobody: a way along +Z gives 0 degrees, one along +X gives 90.
    /// </summary>
    private static Template Actor(string name, double x, double z, object looks)
    {
        Vector3 place = s_meadow.On(x, z), way = s_flame - place;
        return new Template(name) { Position = place, Euler = new(0, float.RadiansToDegrees(MathF.Atan2(way.X, way.Z)), 0) }.With("CSModelInfo", looks);
    }

    private static object Worn(int slot, int model, int texture) => new { m_attachId = slot, m_model = model, m_texture = texture };

    private static Template Camera(string name, Vector3 eye, Vector3 lookAt, double fov)
    {
        // Shifts bind tighter than "|", so this is the three bits 9, 15 and 17. The mask below is
        // its complement: the camera draws each layer but these.
        const uint SkyAndInterface = 1 << 9 | 1 << 15 | 1 << 17;
        const int OverTheSky = 1;
        Vector3 way = lookAt - eye;
        // Starts inactive, as the CameraTrack made in Cuts names the camera for each stretch of
        // time. The pitch is the drop over the level distance, with Y negated so that looking down
        // is positive: a drop as long as the level way gives 45 degrees.
        return new Template(name)
        {
            Active = false,
            Position = eye,
            Euler = new(float.RadiansToDegrees(MathF.Atan2(-way.Y, new Vector2(way.X, way.Z).Length())), float.RadiansToDegrees(MathF.Atan2(way.X, way.Z)), 0),
        }.With("Camera", new { Clear = "Nothing", Depth = OverTheSky, Mask = ~SkyAndInterface, Near = 10, Far = 15500 }).With("CSCameraAssistant", new { fovLandscape = fov });
    }

    /// <summary>
    /// Times and Cameras pair up by position and must keep equal lengths: Wide from 0, Near from
    /// 3.8, Back from 8.0, Wide again from 11.8 seconds. Each cut comes a little before its moment,
    /// so that the new view already stands when the action starts.
    /// </summary>
    private static Template Cuts() => new Template("Cameras").With("CameraTrack", new
    {
        Times = (double[])[0, Wakes - 0.4, Yawns - 0.6, Farewell - 0.6],
        Cameras = (string[])["node:Wide", "node:Near", "node:Back", "node:Wide"],
    });

    /// <summary>The flame opens its eye, and falls asleep again.</summary>
    private static Template Flicker()
    {
        // Pairs of time and size. The two equal keys at 0 and Wakes hold the flame small until
        // then. The strength of the light follows the same keys at 0.3 of the size, so it goes
        // from 0.15 to 0.57 as the size goes from 0.5 to 1.9.
        double[][] size = [[0, 0.5], [Wakes, 0.5], [Wakes + 0.4, 1.9], [Wakes + 0.9, 1.5], [Yawns, 1.5], [Yawns + 0.8, 1.8], [Yawns + 1.8, 0.5]];
        return new Template("Flame").With("NodeTrack", new
        {
            Affected = "node:Flame",
            Curves = (object[])
            [
                new { Property = "LocalScale.x", Curve = size }, new { Property = "LocalScale.y", Curve = size }, new { Property = "LocalScale.z", Curve = size },
                new { Property = "LightSource.Strength", Curve = (double[][])[.. size.Select(static key => (double[])[key[0], key[1] * 0.3])] },
            ],
        });
    }

    /// <summary>
    /// The name serves both the track and the node that it moves, so it must be that of an actor in
    /// Stage. Since a gesture holds its end, a Stand must follow wherever the actor should come to
    /// rest.
    /// </summary>
    private static Template Acts(string actor, params (double Time, int Motion)[] acts)
    {
        Template track = new Template(actor).With("NodeTrack", new { Affected = $"node:{actor}" });
        return acts.Aggregate(track, static (all, act) => all.With("CSEventPCMotion", new { FireTime = act.Time, motionNo = act.Motion }));
    }

    /// <summary>
    /// Gathers the events on one track. The flash lies over the moment when the flame starts to
    /// grow: on at 4.2 seconds, off at 4.32. The spoken lines run from 1.4 to 3.4, 5.4 to 7.8 and
    /// 10.0 to 11.6, so none overlaps the next.
    /// </summary>
    private static Template Events()
    {
        const int LevelUp = 101, Sigh = 2006;
        Template track = new Template("Event Timeline").With("NodeTrack", new { Affected = "node:" });
        Add("FadeScreen", 0, new { fadeCurve = (double[][])[[0, 1], [0.9, 0]] });
        Add("LetterBox", 0.1, new { m_mode = "ON" });
        Say(1, at: 1.4, until: 3.4);
        Add("Fade", Wakes, new { m_mode = "ON", m_color = "FFF6CFFF" });
        Add("PlaySE", Wakes, new { seId = LevelUp });
        Add("Fade", Wakes + 0.12, new { m_mode = "OFF" });
        Say(2, at: Wakes + 1.2, until: Yawns - 0.8);
        Add("PlaySE", Yawns, new { directSeId = Sigh });
        Say(3, at: Yawns + 1.4, until: Farewell - 0.8);
        Add("LetterBox", End - 1.2, new { m_mode = "OFF" });
        return track;

        // The shared messageEventId ties the wait to its message, so each line needs a number of
        // its own.
        void Say(int line, double at, double until)
        {
            Add("Message", at, new { messageId = line, messageEventId = line });
            Add("WaitMessage", until, new { messageEventId = line });
        }

        void Add(string kind, double time, object fields)
        {
            // Turned into a JSON object because the fields come as an anonymous object, to which
            // FireTime could not be added. The result of With is dropped, so this counts on With
            // changing the track itself.
            var all = System.Text.Json.JsonSerializer.SerializeToNode(fields)!.AsObject();
            all["FireTime"] = time;
            track.With($"CSEvent{kind}", all);
        }
    }
}
