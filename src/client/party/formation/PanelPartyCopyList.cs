using System.Numerics;

namespace Veylorn;

/// <summary>Pages through the previews of all parties, by drag or by arrow, round and round.</summary>
public sealed class PanelPartyCopyList : Component
{
    const float PageWidth = 660, FlickUnits = 10, SpringStrength = 22;

    /// <summary>One shows the party; the other slides out.</summary>
    [Ui] PartyCopyItem[] _partyItems;
    [Ui] Collider _flickCollider;

    PartyManager _partyManager;
    Action<int>? _changed;
    int _centerIdx, _partyIdx;

    /// <summary>Null once this touch has turned a page.</summary>
    float? _dragged;

    public int getCurrentPartyIndex() => _partyIdx;

    /// <param name="changed">Hears of each party that comes to the middle, the first too.</param>
    public void Initialize(PartyManager model, int current, Action<int> changed)
    {
        (_partyManager, _changed) = (model, changed);
        _partyItems[1 - _centerIdx].Object.Active = false;
        Show(current);
    }

    public void TapLeft() => FlickList(-1);
    public void TapRight() => FlickList(1);

    protected override void OnCreate()
    {
        _flickCollider.Pressed += _ => _dragged = 0;
        _flickCollider.Dragged += OnDrag;
    }

    void OnDrag(Vector2 delta)
    {
        _dragged += delta.X;
        if (_dragged is not { } way || Math.Abs(way) <= FlickUnits)
            return;
        _dragged = null;
        FlickList(-Math.Sign(way));
    }

    void FlickList(int step)
    {
        Sfx.Play("SE_ENSEI_SWITCH_01");
        var (count, leaving, coming) = (_partyManager.MemberLists!.Length, _partyItems[_centerIdx].Object, _partyItems[1 - _centerIdx].Object);
        _centerIdx = 1 - _centerIdx;
        (coming.Active, coming.LocalX) = (true, leaving.LocalX + step * PageWidth);
        SpringPanel.Begin(leaving, new(-step * PageWidth, 0, 0), SpringStrength, () => leaving.Active = false);
        SpringPanel.Begin(coming, Vector3.Zero, SpringStrength);
        Show((_partyIdx + step + count) % count);
    }

    void Show(int party)
    {
        _partyItems[_centerIdx].Initialize(_partyManager, _partyIdx = party);
        _changed?.Invoke(party);
    }
}
