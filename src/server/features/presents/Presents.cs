/*
 * Shows the present box and hands out what the player picks from it, one by one through
 * Rewards.Give.
 */
namespace Veylorn.Server;

public sealed partial class Presents : Feature
{
    public override void Map(Routes routes)
    {
        routes.Reads("/present/list", List);
        routes.Changes("/present/recv", Receive);
    }

    public static void List(Call call) => call.Answer.Add(NodeType.Presents, Proc.Replace, call.Player.present);

    public static void Receive(Call call)
    {
        var (player, wanted) = (call.Player, call.All("p").Distinct().ToArray());
        call.Require(wanted.Length <= call.World.Constants.present_recv, Result.WrongFormat);
        foreach (var idx in wanted)
        {
            var present = player.present.Find(one => one.idx == idx) ?? throw new Refusal(Result.PresentNonExist);
            // Checked anew for each present, since those before may have filled the card box.
            // Without it, Give would send the card back into the present box as a new present.
            call.Require(Rewards.HasRoom(player, present.data), Result.CardBoxFull);
            player.present.Remove(present);
            Rewards.Give(call.World, player, present.data);
        }
        player.user.presentCnt = player.present.Count;
    }
}
