namespace Engine;

/// <summary>Whose signs the buttons wear.</summary>
public enum GamePadKind
{
    Other, Xbox, PlayStation4, PlayStation5, Switch
}
