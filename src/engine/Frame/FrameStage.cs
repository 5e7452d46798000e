namespace Engine;

/// <summary>The places in a frame where a subsystem does its work, in this order.</summary>
public enum FrameStage
{
    /// <summary>The raw input snapshot.</summary>
    Input,

    /// <summary>Events of the widgets: all of them come before the first <see cref="Behaviour.Frame"/>.</summary>
    Events,

    /// <summary>Clip players pose their bones and fire their events.</summary>
    Clips,

    /// <summary>Anchors, layout and vertex building, after the last step that may change a widget.</summary>
    Layout,

    /// <summary>Trigger pairs, particles and lines.</summary>
    Effects,

    /// <summary>Sound follows the scene.</summary>
    Sound,

    /// <summary>Cameras draw in depth order.</summary>
    Draw,

    /// <summary>After the destruction queue: GPU objects are freed here.</summary>
    End,
}
