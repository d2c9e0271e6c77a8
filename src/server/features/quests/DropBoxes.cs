/*
 * Open draws one prize for a box and passes other items through; Draw makes a given number of
 * independent draws, in which a prize can come up again.
 */
namespace Veylorn.Server;

/// <summary>Boxes of chance. The client is shown what one may hold, and is given what was drawn from it.</summary>
public static class DropBoxes
{
    const int CommonWeight = 6;

    public static ItemRef Open(Call call, ItemRef item) => item.type == ItemKind.Box ? Draw(call.World, call.Random, item.id, 1)[0] : item;

    public static List<ItemRef> Draw(GameWorld world, Random random, int boxId, int count)
    {
        // Each common prize is entered six times and a rare one once: with two common and one
        // rare, the rare one has 1 chance in 13.
        var lots = world.DropBoxes.Where(box => box._id == boxId).SelectMany(box => box.item_list)
            .SelectMany(prize => Enumerable.Repeat(prize, prize.is_rare ? 1 : CommonWeight)).ToArray();
        // Without a draw the box may be empty, whereas GetItems throws on an empty array.
        return count == 0 ? []
            : [.. random.GetItems(lots, count).Select(prize => new ItemRef { treasure = prize.is_rare ? 3 : 2, type = prize.type, id = prize.id, val = prize.val })];
    }
}

public sealed class DropBoxRow
{
    public sealed class Prize
    {
        public ItemKind type;
        public int id, val;
        public bool is_rare;
    }

    public int _id;
    public Prize[] item_list = [];
}

public sealed partial class GameWorld
{
    public DropBoxRow[] DropBoxes => field ??= [.. Rows<DropBoxRow>("randomdropbox", "random_drop_box")];
}
