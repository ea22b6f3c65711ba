using System.Reflection;
using System.Text;

namespace GreyBastion.Tests;

/// <summary>What a broken or hostile server can send.</summary>
public sealed class LinkInputTests : RequestFixture
{
    private readonly ScriptedLink link = new();

    public LinkInputTests() => MessageManager.Connect(link);

    [Theory]
    [InlineData("2", -1, "/")]
    [InlineData("41", -1, "/")]
    [InlineData("420[\"a\",{\"d\":1}]", 0, "/")]
    [InlineData("42/chat,5[\"a\"]", 5, "/chat")]
    public void A_frame_reads_and_writes_back(string frame, int id, string nameSpace)
    {
        var packet = PacketCodec.Decode(frame);
        Assert.Equal((id, nameSpace, frame), (packet.id, packet.nsp, PacketCodec.Encode(packet)));
    }

    [Fact]
    public void A_login_reply_that_is_too_deep_too_large_or_empty_changes_nothing()
    {
        var before = Profile;
        object[] replies =
        [
            Enumerable.Repeat(new byte[] { 1, 1, 0, 0, 0 }, 5000).SelectMany(level => level).ToArray(),
            new byte[] { 1, 255, 255, 255, 127 },
            new byte[] { 3, 255, 255, 255, 255, 7 },
            new byte[17 << 20],
            new LoginReturnData(),
        ];
        foreach (var reply in replies)
        {
            MessageManager.inst.LoginExistUser(new(), Outcomes.Add);
            link.Say("rqrt", $"{{'at':301,'jn':'{BinaryJson.Compress(reply)}'}}");
        }
        link.Say("rgtrt", "{'d1':'nobody asked'}");

        Assert.Equal([false, false, false, false, false], Outcomes);
        Assert.Same(before, Profile);
        Assert.False(MessageManager.inst.IsLogin);
    }

    [Fact]
    public void No_handler_lets_a_bad_reply_change_the_profile()
    {
        UserIntroManager.HandleUserIntro();
        (Profile.userGem, Profile.userCoin) = (500, 500);
        var (warrior, before) = (StaticHelper.GetCurrentWarrior(), Saved());
        foreach (var (handler, method) in AttributedMethods.With<ReplyHandlerAttribute>())
        {
            var fields = method.GetParameters().FirstOrDefault()?.ParameterType.GetFields(BindingFlags.Instance | BindingFlags.Public);
            var numbers = fields?.Where(static field => field.FieldType == typeof(int) || field.FieldType == typeof(double)) ?? [];
            foreach (var json in new[] { "{}", "[1]", "null", Numbers("'many'") })
            {
                Answer(json);
                Assert.True(before == Saved(), $"{handler.Code} took {json}");
            }

            // Well-formed nonsense may pass; where the handler gives up halfway, nothing of it may stay.
            var untouched = new RecordSnapshot(Profile);
            Answer(Numbers("-7"));
            Assert.True(Outcomes[^1] || before == Saved(), $"{handler.Code} failed halfway");
            Assert.True(Profile is { userGem: >= 0, userCoin: >= 0 });
            untouched.Restore();

            string Numbers(string value) => $"{{{string.Join(',', numbers.Select(field => $"'{field.Name}':{value}"))}}}";

            void Answer(string json)
            {
                MessageManager.inst.Send("pr", new GameActionWithData { actionType = handler.Code }, false, false, Outcomes.Add);
                link.Say("rqrt", json);
            }
        }
        Assert.Same(warrior, StaticHelper.GetCurrentWarrior());

        static string Saved() => Encoding.UTF8.GetString(MyJsonConverter.ToUtf8(Profile).Span);
    }

    [Fact]
    public void A_repeated_reply_is_applied_once()
    {
        var gems = Profile.userGem;
        FriendInvitations.SendRequest_ClaimInvitationRewards(3, isBoosted: true);
        link.Say("rqrt", "{'at':311,'d1':2003}");
        link.Say("rqrt", "{'at':311,'d1':2003}");
        Assert.Equal((gems + 40, true), (Profile.userGem, FriendInvitations.IsClaimed(3)));
    }

    [Fact]
    public void A_hundred_thousand_damaged_frames_and_replies_crash_nothing()
    {
        var random = new Random(23);
        byte[][] frames =
        [
            .. new[]
            {
                """0{"sid":"abc","pingInterval":25000,"pingTimeout":5000}""",
                """42["svem",{"t":1,"d":{"gameId":"11","name":"R\u00f6\ud83d\ude00k","level":3}}]""",
                """42/chat,17["svem",{"t":406,"d":{"gid":"4","d":"GUILDMSG:3711"}}]""",
                """42["rqrt",{"at":23,"on":[["11","Rook","3","1"]],"off":[["12","Wren","4","2","99"]]}]""",
                """42["rs",{"d":-8}]""",
            }.Select(Encoding.UTF8.GetBytes),
        ];
        var login = new ClientBroadcastMessage
        {
            n = "Rook",
            gid = 11,
            d = "Hello",
        };
        var (tree, packed) = (
            BinaryJson.Bytes(new List<object> { login, true, 1.5 }),
            Convert.FromBase64String(BinaryJson.Compress(login))
        );
        var (gems, refused) = (Profile.userGem, 0);
        for (var i = 0; i < 100_000; i++)
        {
            try
            {
                if (i % 200 == 0)
                    CompressedJson.Read<ClientBroadcastMessage>(Convert.ToBase64String(Damage(packed)));
                else if (i % 3 == 0)
                    CompressedJson.ReadTree(Damage(tree));
                else
                    Deliver(PacketCodec.Parse(PacketCodec.Decode(Encoding.UTF8.GetString(Damage(frames[i % frames.Length]))).json));
            }
            catch (Exception error) when (error is SocketIOException or InvalidDataException)
            {
                refused++;
            }
        }

        Assert.InRange(refused, 10_000, 99_000);
        Assert.Equal(gems, Profile.userGem);

        void Deliver(SocketIOEvent received)
        {
            if (MessageManager.inst.IsAcked)
                MessageManager.inst.Send("pr", new() { actionType = ActionType.GetFriendsInfo }, autoRetry: false, mustSend: false);
            link.Say(received);
        }

        byte[] Damage(byte[] intact)
        {
            var bytes = intact.ToList();
            var at = random.Next(bytes.Count);
            switch (random.Next(4))
            {
                case 0:
                    bytes[at] = (byte)random.Next(256);
                    break;
                case 1:
                    bytes.RemoveRange(at, random.Next(Math.Min(8, bytes.Count - at)) + 1);
                    break;
                case 2:
                    bytes.InsertRange(random.Next(bytes.Count), intact[at..Math.Min(intact.Length, at + 12)]);
                    break;
                default:
                    bytes.RemoveRange(at, bytes.Count - at);
                    break;
            }
            return [.. bytes];
        }
    }
}
