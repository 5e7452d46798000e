namespace yxMobile;

/// <summary>What a <see cref="MapLayer{TView}"/> needs of its view.</summary>
public interface IMapView
{
    /// <summary>The view has ended; its layer closes.</summary>
    bool IsClose { get; }

    /// <summary>The field's camera draws again.</summary>
    void RestoreCameraMask();

    /// <summary>Takes down what the view has put into the scene.</summary>
    void Close();
}
