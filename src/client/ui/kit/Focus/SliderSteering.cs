namespace Kit;

/// <summary>Left and right belong to the slider; only up and down lead away from it.</summary>
public sealed class SliderSteering : ZQUIKeyNavigation
{
    public override void OnNavigate(KeyCode key)
    {
        if (key is KeyCode.Up or KeyCode.Down)
        {
            base.OnNavigate(key);
        }
    }
}
