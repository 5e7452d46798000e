namespace World;

/// <param name="Id">Rises with each thing that anybody says.</param>
/// <param name="Type">Of the chat: 2 to all, 5 to those who are near.</param>
/// <param name="Time">Unix seconds.</param>
public sealed record Speech(int Id, int Type, Words Text, int Seconds, int Time)
{
    public const int Near = 5;
}
