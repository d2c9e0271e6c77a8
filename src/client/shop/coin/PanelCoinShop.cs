namespace Veylorn;

/// <summary>Where spirit stones are sold.</summary>
[Unbuilt("the shop")]
public sealed partial class PanelCoinShop : Component
{
    SceneObject? _listener;
    string _method = "";

    /// <param name="methodName">Called with whether the player's goods have changed.</param>
    public void setCloseCallback(SceneObject listener, string methodName) => (_listener, _method) = (listener, methodName);

    public void BringIn(UtilLoginBonus.VipBonusType bonus)
    {
        Log.Unbuilt();
        Object.Active = false;
        _listener?.Send(_method, false);
    }

    /// <summary>No limit is set on what a player may spend.</summary>
    public static bool CheckPurchaseWithoutCheckBirth(int price) => true;
}
