/*
 * Lays out up to five day places in a row and keeps them in _days, where UpdateStamp later finds
 * the one to stamp. Initialize has to run before that, and only once, as it adds places without
 * removing old ones.
 */
namespace Veylorn;

/// <summary>One week's sheet: a place for each day, with its item and perhaps its stamp.</summary>
public sealed class PanelLoginBonusList : Component
{
    const int Places = 5, Pitch = 150;

    [Ui] ClipPlayer _anim;
    [Ui] SceneObject _nullLoginBonusItem, _nextArrow;

    readonly List<LoginBonusItem> _days = [];

    /// <param name="stamped">How many places have their stamp already.</param>
    public void Initialize(ItemDetail[][]? week, int stamped)
    {
        for (var place = 0; place < Places && LoginBonusItem.Create(_nullLoginBonusItem) is { } day; place++)
        {
            day.Object.LocalX = XOf(place);
            day.Initialize(place, week?.ElementAtOrDefault(place)?.FirstOrDefault(), isStamped: place < stamped);
            _days.Add(day);
        }
    }

    public void UpdateStamp(int index)
    {
        // An index without a place stamps nothing, but the sound still plays.
        _days.ElementAtOrDefault(index)?.Stamp();
        Sfx.Play("SE_LOGIN_STAMP");
    }

    public void InitNextArrow(int day) => (_nextArrow.Active, _nextArrow.LocalX) = (true, XOf(Math.Min(day, Places - 1)));

    public void Turn(bool isComing)
    {
        Object.Active = true;
        _anim.Play(isComing ? "LoginBonus_Reward_In" : "LoginBonus_Reward_Out");
    }

    /// <summary>
    /// Integer division makes place 2 the middle: 0 gives -300, 2 gives 0 and 4 gives 300.
    /// </summary>
    static float XOf(int place) => (place - Places / 2) * Pitch;
}
