Host.Open("Fernhollow Online");
Host.Run();
Host.Close();
