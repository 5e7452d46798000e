namespace yxMobile;

/// <summary>The player who greets this one while a zone loads.</summary>
public sealed partial class GameDataSet
{
    /// <summary>Null when nobody does.</summary>
    public Greeting? m_greeting { get; private set; }

    /// <summary>Their picture is being fetched.</summary>
    public bool m_greetingPeople { get; private set; }

    public void setGreeting(Greeting greeting) => m_greeting = greeting;

    public void setGreetingPeople(bool loading) => m_greetingPeople = loading;
}
