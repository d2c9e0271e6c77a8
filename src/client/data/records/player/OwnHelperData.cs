namespace Veylorn;

/// <summary>The cards that the player lends to others, as the server keeps them.</summary>
public sealed class OwnHelperData
{
    public enum OwnHelpType { Normal, Max }

    public const long UnsetCardIndex = -1;

    public long[]? self_helper_main_idxs;
    public long[]? self_helper_sup_idxs;

    /// <summary>Rebuilds the list that the helper screens edit.</summary>
    public void UpdateList()
    {
        var main = self_helper_main_idxs is [>= 1, ..] ? self_helper_main_idxs[0] : UnsetCardIndex;
        var supporter = self_helper_sup_idxs is [>= 1, ..] ? self_helper_sup_idxs[0] : UnsetCardIndex;
        if (self_helper_main_idxs is [] && supporter != UnsetCardIndex)
            DebugUtils.LogError($"自己用幫手：沒有基礎但有絆之能力？[0]{supporter}");

        var list = DataManager.clientData.ownHelperList;
        list.Clear();
        list.Add(new HelperDuo(main, main == UnsetCardIndex ? UnsetCardIndex : supporter));
    }

    public OwnHelperData DeepCopy() => new()
    {
        self_helper_main_idxs = (long[]?)self_helper_main_idxs?.Clone(),
        self_helper_sup_idxs = (long[]?)self_helper_sup_idxs?.Clone(),
    };
}
