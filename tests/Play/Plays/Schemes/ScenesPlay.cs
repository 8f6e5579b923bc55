using System.Numerics;
using Tessaro.Engine;

namespace Vantor.Play;

public static class ScenesPlay
{
    private const int OnOnePage = 3;
    private const float PageStep = 420;

    [Play("The machines of all schemes at work, with the characters who stand beside them")]
    public static void Scenes(Player player)
    {
        var schemes = Schemes(player);
        var library = ShippedAssets.Open(player.Stage);
        foreach (var page in schemes.Chunk(OnOnePage))
        {
            var scenes = page.Select((scheme, place) => Show(player, library, scheme, PageStep * (1 - place))).ToList();
            player.Wait(1);
            player.Shot(string.Join('-', page.Select(scheme => scheme.Scene)));
            player.Wait(2);
            player.Shot("later");
            foreach (var scene in scenes)
                scene.Destroy();
        }
    }

    private static IEnumerable<(string Scene, string[] Characters)> Schemes(Player player)
    {
        using var game = LongGame.Start(player, Saves.New);
        var data = game.Session.Services.dataManager;
        var schemes = data.GetAllData<VantorSchemeData>()
            .Select(scheme =>
                (
                    scheme.assetName!,
                    scheme.associatedCharacterIds.Take(2).Select(id => data.GetData<VantorCharacterData>(id).assetName!).ToArray()
                )
            )
            .ToList();
        return schemes;
    }

    private static SceneObject Show(Player player, AssetLibrary library, (string Scene, string[] Characters) scheme, float height)
    {
        var scene = library.Make<SchemeView>($"Scenes/{scheme.Scene}", player.Stage.Get<Screen>().Canvas);
        scene.Transform.LocalPosition = new Vector3(0, height, 0);
        for (var i = 0; i < scheme.Characters.Length; i++)
        {
            var slot = scene.characterSlotLayers[i];
            var character = library.Make<CharacterView>(
                $"{scheme.Characters[i]}/Scheme/{scheme.Characters[i]}",
                slot.characterSlot.Object
            );
            character.SetPose(scene.characterPoses[i]);
            character.Init();
            character.animation.Layer = slot.sortingLayer;
            character.PlayPoseAnimation(looping: true, interrupt: true);
        }

        return scene.Object;
    }
}
