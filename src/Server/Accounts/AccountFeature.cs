namespace Vantor.Server;

internal sealed class AccountFeature : IServerFeature
{
    public void Register(FeatureRegistry server)
    {
        var calls = new AccountCalls(server);
        server.Calls.Add("service/linkGameServiceId", calls.LinkGameServiceId);
        server.Calls.Add(LocalGameService.IsKnownCall, calls.IsCodeKnown);
        server.Calls.Add("service/isUIDLinked", calls.IsUidLinked);
        server.Calls.Add("service/updateUserFacebookId", calls.UpdateUserFacebookId);
        server.Calls.Add("service/updateUserPlayFabId", calls.UpdateUserPlayFabId);
        server.Calls.Add("service/facebookLogout", calls.FacebookLogout);
        server.Calls.Add("service/resetUser", calls.ResetUser);
        server.Calls.Add("service/deleteUserData", calls.DeleteUserData);
    }
}
