using System.Globalization;

namespace Veylorn;

// The materials that the player has seen before: only a new one gets its moment in the reward scene.
public static partial class RewardManager
{
    public const string AlreadyCardListPrefs = "AlreadyCardList";

    static List<int>? _alreadyCardList;

    public static void LoadAlreadyCardList() => _alreadyCardList = DeserializeAlreadyCardList(LocalSettings.GetText(AlreadyCardListPrefs));

    public static void SaveAlreadyCardList(List<ArcanaInfo>? list) =>
        SaveAlreadyCardListInternal(list?.Where(static entry => IsMaterial(entry.type)).Select(static entry => entry.ID));

    public static void SaveAlreadyCardList(List<ArcanaItem>? list) =>
        SaveAlreadyCardListInternal(list?.Where(static item => IsMaterial(item.cardType)).Select(static item => item.itemId));

    public static void DeleteAlreadyCardListPrefs() => LocalSettings.Delete(AlreadyCardListPrefs);

    public static bool IsNewByAlreadyCardList(ArcanaInfo info) => IsUnseen(info.ID);
    public static bool IsNewByAlreadyCardList(ItemDetail itemDetail) => IsUnseen(itemDetail.id);

    /// <summary>Of the batch being shown. Only the first copy of a new material is new.</summary>
    public static bool IsNewByAlreadyCardList(int index) =>
        _currentGetCardList?.ElementAtOrDefault(index) is { } entry && IsMaterial(entry.type) && IsUnseen(entry.ID)
        && _currentGetCardList.FindIndex(other => other.ID == entry.ID) == index;

    /// <summary>The batch being shown holds nothing but materials that the player knows.</summary>
    public static bool IsSkipCardAnimation() =>
        _alreadyCardList is not null && _currentGetCardList?.TrueForAll(static entry => IsMaterial(entry.type) && !IsUnseen(entry.ID)) == true;

    static bool IsMaterial(CardType type) => type is CardType.WeaponReinforce or CardType.CharaReinforce;

    static bool IsUnseen(int id) => _alreadyCardList?.Contains(id) == false;

    static void SaveAlreadyCardListInternal(IEnumerable<int>? ids)
    {
        if (_alreadyCardList is null || ids?.Except(_alreadyCardList).ToArray() is not { Length: > 0 } fresh)
            return;
        _alreadyCardList.AddRange(fresh);
        LocalSettings.Set(AlreadyCardListPrefs, SerializeAlreadyCardList(_alreadyCardList));
    }

    static string SerializeAlreadyCardList(List<int> list) => string.Join(',', list);

    /// <summary>A damaged list counts as empty.</summary>
    static List<int> DeserializeAlreadyCardList(string text)
    {
        var list = new List<int>();
        foreach (var part in text.Split(','))
        {
            if (!int.TryParse(part, CultureInfo.InvariantCulture, out var id))
                return [];
            list.Add(id);
        }
        return list;
    }
}
