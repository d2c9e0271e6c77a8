/*
 * Derives one mode from the war and the player's own data and turns on the node that belongs to
 * it. PortalBannerItem calls SetInfo first and then reads IsShown to choose its height.
 */
namespace Veylorn;

/// <summary>How the player stands in the total war.</summary>
public sealed class PortalBannerTotalWarInfo : Component
{
    public enum DispMode { None, ToNext, Playable, AddOrder, OrderLimited }

    /// <summary>By mode, from the first that shows something.</summary>
    [Ui] SceneObject[] _modes;
    [Ui] Sprite _apGauge;
    [Ui] Label _apLabel, _stockLabel;

    public bool IsShown => Array.Exists(_modes, static mode => mode.Active);

    public void SetInfo()
    {
        var (war, own) = (DataManager.gameinfo.totalWar, DataManager.totalwar.data);
        var hasJoined = own is { totalwar_id: not -1, is_first_time: false };
        // A player who has not joined, or whose entry has expired, becomes null here and falls
        // through to ToNext.
        var mode = war?.isOpen() != true ? DispMode.None : (hasJoined && own!.expired_at > DataManager.getServerTime() ? own : null) switch
        {
            { pending: true } or { request_cnt: > 0 } => DispMode.Playable,
            { ring_enabled: true, remain_request_cnt: 0 } spent => spent.ring_entry_count >= 1 ? DispMode.AddOrder : DispMode.OrderLimited,
            _ => DispMode.ToNext,
        };
        // None has no node, so mode 1 is at index 0, and None turns them all off.
        for (var i = 0; i < _modes.Length; i++)
            _modes[i].Active = i + 1 == (int)mode;
        _stockLabel.Text = $"發生中的委託：{own?.GetEntrableNum()}";
        var (consumed, border) = (own?.consumed_ap ?? 0, hasJoined ? own!.next_border_ap : war?.first_border_ap ?? 0);
        // Keeps the division from a border of 0. With 30 consumed of 120, the label says 90 and
        // the gauge stands at 0.25.
        if (border >= 1)
            (_apLabel.Text, _apGauge.FillAmount) = ($"{border - consumed}", Math.Clamp((float)consumed / border, 0, 1));
    }
}
