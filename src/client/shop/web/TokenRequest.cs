/*
 * Parses the query that a shop page sends into the data for the check dialog and the query that
 * goes on to the server. Read walks the pairs once: decoded values fill the fields, while
 * IsForwarded picks, by shop mode, the raw pieces that make up Query.
 */
using System.Globalization;
using static Veylorn.PanelRingShop;

namespace Veylorn;

/// <summary>What a shop's page asks for. Some pairs of its query are only for the confirmation; the others go to the server as they came.</summary>
public sealed record TokenRequest(string Query, string Text, ExchangeItemInfo Goods, string IconName, int PayItemId, int PointType, long Price, string Unit)
{
    /// <summary>Nobody confirms a price that can't be read.</summary>
    const long UnreadablePrice = 99999;

    public bool BringsCard => Goods.Kind is TreasureKind.card or TreasureKind.chara_lb;

    /// <returns>Null for goods of no known kind.</returns>
    public static TokenRequest? Read(string param, ShopMode mode)
    {
        var (forwarded, values) = (new List<string>(), new Dictionary<string, string>());
        foreach (var piece in param.Split('&'))
        {
            var pair = piece.Split('=');
            if (pair is [var key, var value])
                values[key] = Uri.UnescapeDataString(value);
            // A piece without exactly one = is passed on unread. From "id=5&price=10&text=Hi",
            // Ring forwards "id=5&price=10" and Exchange only "id=5".
            if (pair.Length != 2 || IsForwarded(pair[0], mode))
                forwarded.Add(piece);
        }
        // TryParse also accepts numbers as text, so IsDefined is needed to turn away values
        // outside the enum. A missing type means card.
        if (!Enum.TryParse<TreasureKind>(values.GetValueOrDefault("type", "card"), out var kind) || !Enum.IsDefined(kind))
            return null;
        var goods = new ExchangeItemInfo { Kind = kind, ItemId = (int)Number("id"), Num = Number("val"), BuyNum = Number("buy_cnt") };
        return new(string.Join('&', forwarded), Text("text").Replace("\\n", "\n"), goods, Text("icon_bndl"), (int)Number("icon_id"), (int)Number("point_type"),
            Number("price", UnreadablePrice), Text("point_unit"));

        string Text(string key) => values.GetValueOrDefault(key, "");

        // A missing key reads as 0, even for the price; only text that doesn't parse gives the
        // unreadable value.
        long Number(string key, long unreadable = 0)
        {
            if (long.TryParse(values.GetValueOrDefault(key, "0"), CultureInfo.InvariantCulture, out var number))
                return number;
            DebugUtils.LogError($"Parse Error : String to Int. [{key}]");
            return unreadable;
        }
    }

    static bool IsForwarded(string key, ShopMode mode) => key switch
    {
        "text" or "icon_bndl" or "icon_id" or "point_unit" => false,
        "point_type" => mode == ShopMode.Exchange,
        "price" => mode is ShopMode.Ring or ShopMode.Sphere,
        _ => true,
    };
}
