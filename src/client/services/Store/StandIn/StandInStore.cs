using System.Collections.Concurrent;

namespace yxMobile;

/// <summary>
/// A shop that costs nothing, for trying out the game: before each purchase the player chooses how it ends. It answers on threads of its own,
/// as real ones may.
/// </summary>
public sealed class StandInStore : IPurchaseService, IPurchaseController, IPurchaseExtensions
{
    /// <summary>Reasons of a shop.</summary>
    private const int Cancelled = 4, Declined = 5;

    /// <summary>Paid and not confirmed, by product.</summary>
    private readonly ConcurrentDictionary<string, PurchaseEvent> _pending = new();

    private IPurchaseListener? _listener;
    private Action<Product>? _deferred;

    public IReadOnlyList<Product> Products { get; private set; } = [];

    public void Initialize(IReadOnlyList<string> productIds, IPurchaseListener listener)
    {
        _listener = listener;
        Products = [.. productIds.Select(id => new Product(id) { AvailableToPurchase = true, HasReceipt = _pending.ContainsKey(id) })];
        Task.Run(() =>
        {
            listener.OnInitialized(this, this);
            foreach (PurchaseEvent purchase in _pending.Values)
            {
                listener.ProcessPurchase(purchase);
            }
        });
    }

    public void InitiatePurchase(string productId)
    {
        Product product = Products.First(known => known.Id == productId);
        StandInStoreDialog.Ask(productId, choice => Task.Run(() => End(product, choice)));
    }

    public void ConfirmPendingPurchase(Product product)
    {
        _pending.TryRemove(product.Id, out _);
        Products.FirstOrDefault(known => known.Id == product.Id)?.HasReceipt = false; // the shop may have been opened again since
    }

    public void SetDeferredPurchaseListener(Action<Product> deferred) => _deferred = deferred;

    private void End(Product product, StandInStoreDialog.Choice choice)
    {
        switch (choice)
        {
            case StandInStoreDialog.Choice.Buy:
                PurchaseEvent purchase = _pending.GetOrAdd(product.Id, static (id, sold) => new(sold, $"trial-{id}-{Guid.NewGuid():N}"), product);
                product.HasReceipt = true;
                _listener!.ProcessPurchase(purchase);
                break;
            case StandInStoreDialog.Choice.AskParents:
                _deferred?.Invoke(product);
                break;
            default:
                _listener!.OnPurchaseFailed(product, choice == StandInStoreDialog.Choice.Cancel ? Cancelled : Declined);
                break;
        }
    }
}
