using static Veylorn.SearchUtil;

namespace Veylorn;

/// <summary>What an area yields. In an event's area the limited things come first, under a heading of their own.</summary>
public sealed class SearchRewardList : Component
{
    [Ui] UIEndlessGrid _table;

    public void UpdateArea(int areaId)
    {
        var area = Store.GetCurrentAreaData(areaId);
        var items = (area?.get_item ?? []).Where(item => item.limit == 0 || area!.isEventArea() || item.limit >= Found(item))
            .ToLookup(item => item.limit > 0 && area!.isEventArea());
        (string Text, bool IsHeading)[] rows = items.Contains(true)
            ? [("【活動限定道具】", true), .. Rows(limited: true), ("【一般道具】", true), .. Rows(limited: false)]
            : [.. Rows(limited: false)];
        _table.Show<MaterialList>(rows.Length, (row, index) => row.Initialize(rows[index].Text, rows[index].IsHeading));

        IEnumerable<(string, bool)> Rows(bool limited)
        {
            // What is limited and has no place of its own stays behind the one before it.
            var place = int.MaxValue;
            var inOrder = items[limited].OrderBy(item => item.priority != 0 ? place = item.priority : limited ? place : int.MaxValue);
            // An area may yield the same thing in several amounts, which the list doesn't tell.
            return inOrder.Select(TextOf).Distinct().Select(static text => (text, false));
        }

        int Found(SearchItem item) => Store.GetCurSearchLimitItemNum(areaId, item.id, item.type);

        string TextOf(SearchItem item) => ItemName(item.type, item.id, item.val)
            + (item.limit == 0 ? "" : item.limit - Found(item) is > 0 and var left ? $"(限定{left}個)" : "(剩餘0個)");
    }
}
