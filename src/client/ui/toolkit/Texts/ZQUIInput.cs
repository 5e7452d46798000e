namespace yxMobile;

/// <summary>A text field with a hint that shows while it is empty.</summary>
public class ZQUIInput : TextInput
{
    /// <summary>The words of the hint.</summary>
    public string placeHolder
    {
        get => PlaceHolder?.Text ?? "";
        set
        {
            if (PlaceHolder.Live())
            {
                PlaceHolder.Text = value;
            }
        }
    }
}
