namespace util;

/// <summary>Decides who gets the next typed text: the first that wants one.</summary>
public sealed class InputTextManager
{
    private readonly List<IInputTextObserver> m_inputTextObserver = [];

    public void addObserver(IInputTextObserver? obs)
    {
        if (obs is not null && !m_inputTextObserver.Contains(obs))
        {
            m_inputTextObserver.Add(obs);
        }
    }

    public void removeObserver(IInputTextObserver? obs)
    {
        if (obs is not null)
        {
            m_inputTextObserver.Remove(obs);
        }
    }

    /// <returns>True when someone wants a text; the parameters are filled in then.</returns>
    public bool checkInputText(ImeParam imeParam)
    {
        for (int i = 0; i < m_inputTextObserver.Count; i++)
        {
            if (m_inputTextObserver[i].checkInputText(imeParam))
            {
                return true;
            }
        }
        return false;
    }

    public void resultInputText(bool result, int id, int param, string text)
    {
        foreach (IInputTextObserver obs in m_inputTextObserver.ToArray()) // some leave when they have their text
        {
            obs.resultInputText(result, id, param, text);
        }
    }
}
