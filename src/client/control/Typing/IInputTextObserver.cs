namespace observer;

/// <summary>Wants texts from the player.</summary>
public interface IInputTextObserver
{
    /// <summary>While nothing is being typed. Fill in the parameters and answer true to get the next text.</summary>
    bool checkInputText(ImeParam imeParam);

    /// <summary>Everyone hears every outcome and acts only on its own id.</summary>
    /// <param name="result">False when the player cancelled.</param>
    void resultInputText(bool result, int id, int param, string text);
}
